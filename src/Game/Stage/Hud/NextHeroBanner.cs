using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Tells who takes over in a survival run, among the faces of those who have fallen and who wait.</summary>
public sealed class NextHeroBanner : UiComponent
{
    [Authored] public Text title = null!;

    /// <summary>The faces, one for each hero of the largest party. Each lies in a frame, its parent.</summary>
    [Authored] public List<Image> faces = [];

    [Authored] public Colour fallenTint = new(0.3f, 0.3f, 0.4f);

    /// <summary>The size of the other heroes' frames, as a factor of the next hero's.</summary>
    [Authored] public float othersScale = 0.7f;

    /// <summary>Seconds of game time that the banner stays.</summary>
    [Authored] public float showTime = 1.6f;

    float timeLeft;

    /// <param name="party">The heroes' UIDs in the order of their turns.</param>
    public void Show(List<long> party, DB_Character next)
    {
        title.SetKeyFormat("HUD_NextHero", LocalizedKeyArgs.FromEnum(next.characterType));
        int turn = party.IndexOf(next.CharacterUID);
        foreach (var (place, face) in faces.Index())
        {
            var frame = face.Object.Parent!;
            frame.Active = place < party.Count;
            if (!frame.Active) continue;
            face.Sprite = FaceOf(party[place]);
            face.Colour = place < turn ? fallenTint : Colour.White;
            frame.Placement.LocalScale = new(place == turn ? 1 : othersScale);
        }
        timeLeft = showTime;
        Object.Active = true;
    }

    protected override void OnFrame()
    {
        timeLeft -= Clock.FrameTime;
        if (timeLeft <= 0) Object.Active = false;
    }

    static Sprite? FaceOf(long uidChar)
    {
        var data = GameDataManager.Instance.data;
        var hero = data.account.character.GetCharacter(uidChar);
        return hero is null ? null : data.inventory.GetAvatar(hero)?.LoadIcon();
    }
}
