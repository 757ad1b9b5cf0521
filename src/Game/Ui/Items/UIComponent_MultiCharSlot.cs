using Velmora.Data;

namespace Velmora.Ui;

/// <summary>A slot for one hero of a team. A click empties it.</summary>
public sealed class UIComponent_MultiCharSlot : UiComponent
{
    [Authored] public Button btnChar = null!;

    /// <summary>The picture that is shown while the slot is empty.</summary>
    [Authored] public Image? imageEmptyState;

    /// <summary>The figure of the hero.</summary>
    [Authored] public LobbyEntity lobbyEntity = null!;

    public DB_Character? dbChar { get; private set; }

    public bool IsEmtpy() => dbChar is null;

    protected override void OnCreated() => btnChar.Click.Listen(MakeEmtpty);

    public void SetData(DB_Character hero)
    {
        Take(hero);
        lobbyEntity.LoadAvatar(hero);
    }

    public void MakeEmtpty() => Take(null);

    void Take(DB_Character? hero)
    {
        dbChar = hero;
        lobbyEntity.Object.Active = hero is not null;
        imageEmptyState.SetVisible(hero is null);
    }

    /// <summary>Replaces a selected skill that the hero does not have by one that it has.</summary>
    public void UpdateCharSkill() => dbChar?.GetCurrentActiveSkill();
}
