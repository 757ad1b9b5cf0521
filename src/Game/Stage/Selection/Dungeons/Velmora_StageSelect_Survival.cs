using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The panel of the survival dungeon: the player puts a party together, which fights in slot order.</summary>
public sealed class Velmora_StageSelect_Survival : SpecialDungeonPanel
{
    [Authored] public UIComponent_CharSkillSelector skillSelector = null!;

    /// <summary>The panel with the heroes to choose from. It is hidden while the skill selector is open.</summary>
    [Authored] public SceneObject windowCharSelect = null!;

    /// <summary>The slots of the party. The hero in the first filled slot starts the run.</summary>
    [Authored] public List<UIComponent_MultiCharSlot> listMultiCharSlot = [];

    protected override void OnCreated() => charToggleGroup.useByButton = true;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var slot in listMultiCharSlot) slot.MakeEmtpty();
        skillSelector.onClose = _OpenCharSelectUI;
        _OpenCharSelectUI();
    }

    // ---- the party ----

    protected override void OnHeroChosen(long uidChar) => InsertCharacter(uidChar);

    public bool IsInParty(long uidChar)
    {
        foreach (var slot in listMultiCharSlot)
            if (slot.dbChar?.CharacterUID == uidChar) return true;
        return false;
    }

    /// <summary>Puts the hero into the first empty slot, unless he is locked or in the party already.</summary>
    public void InsertCharacter(long uidChar)
    {
        if (HeroOf(uidChar) is not { IsEnablePlay: true } hero || IsInParty(uidChar)) return;
        listMultiCharSlot.Find(slot => slot.IsEmtpy())?.SetData(hero);
    }

    static DB_Character? HeroOf(long uidChar) => Data.account.character.GetCharacter(uidChar);

    protected override void Enter()
    {
        var party = Party();
        if (party.Count > 0) StartRun(party); else MessageBoxes.Tell(new("캐릭터선택필요"));
    }

    /// <summary>
    /// The party for the request. Its heroes are looked up again,
    /// since a reconnect replaces the rows that the slots hold.
    /// </summary>
    List<PLAY_GAME_REQ.ReserveCharData> Party()
    {
        List<PLAY_GAME_REQ.ReserveCharData> party = [];
        foreach (var slot in listMultiCharSlot)
        {
            if (slot.dbChar is null || HeroOf(slot.dbChar.CharacterUID) is not { } hero) continue;
            party.Add(new() { uidChar = hero.CharacterUID, selectSkill = (int)hero.GetCurrentActiveSkill() });
        }
        return party;
    }

    // ---- their skills ----

    public void _OpenSkillSelectUI(long uidChar)
    {
        if (HeroOf(uidChar) is not { } hero) return;
        windowCharSelect.Active = false;
        play.SetVisible(false);
        skillSelector.SetData(hero);
        skillSelector.Object.Active = true;
    }

    public void _OpenCharSelectUI()
    {
        foreach (var slot in listMultiCharSlot) slot.UpdateCharSkill();
        windowCharSelect.Active = true;
        OnWorldChange(selectedWorld);
        skillSelector.Object.Active = false;
    }

    public override void OnClickBack()
    {
        if (skillSelector.IsOn) skillSelector.OnClickClose(); else base.OnClickBack();
    }
}
