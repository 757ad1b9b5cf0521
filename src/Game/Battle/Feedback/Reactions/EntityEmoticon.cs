namespace Velmora.Battle;

/// <summary>Little signs over the hero's head: "NotEnoughCost", "BossKill".</summary>
public sealed class EntityEmoticon : PlayerEntityComponent
{
    [ContentKind]
    public sealed class Emoticon
    {
        [Authored] public string name = "";
        [Authored] public FXInfoBase? fXinfo;
    }

    [Authored] public List<Emoticon> listEmoticon = [];

    Held<FXHandler> showing;
    string showingName = "";

    /// <summary>Shows the sign of that name. An unknown one does nothing, nor does the one that still shows.</summary>
    public void Play(string name)
    {
        if (name == showingName && showing.OrNone() is not null) return;
        foreach (var emoticon in listEmoticon)
        {
            if (emoticon.name != name) continue;
            showing = FXHandler.CreateInstance(emoticon.fXinfo, Placement)?.Hold() ?? default;
            showingName = name;
            return;
        }
    }
}
