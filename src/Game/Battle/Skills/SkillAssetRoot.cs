using Velmora.Data;

namespace Velmora.Battle;

/// <summary>What all skills and passive effects tell the player of themselves.</summary>
public class SkillAssetRoot : RuntimeClonedAsset, IToolTipData
{
    /// <summary>The text key of the name that players read.</summary>
    [Authored] public string displayName = "";

    [Authored] public Sprite? icon;

    /// <summary>The text key of the description that players read.</summary>
    [Authored] public string tooltipStringKey = "";

    internal bool HasRunAway { get; private set; }

    public virtual LocalizedKeyArgs GetName() => new("어빌툴팁이름", new LocalizedKeyArgs(displayName));
    public virtual LocalizedKeyArgs GetDesc() => new(tooltipStringKey);
    public virtual Sprite? GetIcon() => icon;

    /// <param name="nextLevel">The text also tells what the next level brings.</param>
    public virtual LocalizedKeyArgs Tooltip(int level, bool nextLevel) => GetDesc();

    /// <summary>Reports once that the battle had to cut this skill short, because it keeps starting itself.</summary>
    internal void ReportRunaway()
    {
        if (!HasRunAway) Debug.LogError($"{AssetPath}: the skill starts itself again and again, and was cut short");
        HasRunAway = true;
    }
}
