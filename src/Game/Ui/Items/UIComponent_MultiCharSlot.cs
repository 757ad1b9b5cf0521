using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Shows a hero in a costume.</summary>
public interface IAvatarModel
{
    void LoadAvatar(AvatarInfo avatar);
}

/// <summary>A place for one hero of several. A touch empties it.</summary>
public sealed class UIComponent_MultiCharSlot : UiComponent
{
    [Authored] public Button? btnChar;

    /// <summary>Shown while nobody is here.</summary>
    [Authored] public Image? imageEmptyState;

    /// <summary>Carries an <see cref="IAvatarModel"/>.</summary>
    [Authored] public SceneObject? lobbyEntity;

    public DB_Character? dbChar { get; private set; }

    public bool IsEmtpy() => dbChar is null;

    protected override void OnCreated() => btnChar!.Click.Listen(MakeEmtpty);

    public void SetData(DB_Character hero)
    {
        Take(hero);
        if (GameDataManager.Instance.data.inventory.GetAvatar(hero) is { } avatar) lobbyEntity!.Get<IAvatarModel>()?.LoadAvatar(avatar);
    }

    public void MakeEmtpty() => Take(null);

    void Take(DB_Character? hero)
    {
        dbChar = hero;
        lobbyEntity!.Active = hero is not null;
        if (imageEmptyState) imageEmptyState.Object.Active = hero is null;
    }

    /// <summary>A skill that the hero lacks gives way to one that it has.</summary>
    public void UpdateCharSkill() => dbChar?.GetCurrentActiveSkill();
}
