using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

// How the player's hero enters the stage with his pet, and in a survival run the next hero after him.
public sealed partial class Velmora_BattleScene
{
    /// <summary>The banner that shows the next hero of a survival run as he arrives.</summary>
    [Authored] public NextHeroBanner nextHeroBanner = null!;

    /// <summary>Seconds for which nothing hurts the next hero of a survival run after his arrival.</summary>
    [Authored] public float nextHeroProtection = 5;

    public Unit? myPet { get => field.OrNone(); private set; }

    void StartHero()
    {
        var character = Game.currentChar;
        var hero = Equip(character);
        flowCamera.Init(hero, stage.layout);

        // A survival run may still be at its first stage when its first hero has fallen.
        bool isNew = PlayData.IsNewGame() && PlayData.historyData.listPlayChar.Count == 0;
        if (isNew) OnStartNewGame(hero); else OnContinueGame(hero, character);

        bool hasNoHealth = !isNew && PlayData.stageData.charHP <= 0;
        if (hasNoHealth || PlayData.stageData.hasFallen) FallAgain(hero);
        SetForceRevivalAbility();
        Run(OfferOpenChoices());
        HideGains();
    }

    /// <summary>
    /// Closing the game does not undo a death, nor does it renew an ability that had saved the hero before.
    /// </summary>
    static void FallAgain(Unit hero)
    {
        hero.statManager.SetHP(0);
        hero.statManager.SetMP(0);
        hero.Suicide(DestoryReason.HP);
    }

    /// <summary>
    /// Lets the next hero of a survival run enter at the start of the map. The camera glides over to him.
    /// </summary>
    public Unit SpawnNextCharacter(DB_Character nextChar)
    {
        var hero = Equip(nextChar);
        flowCamera.ChangeTargetEntity(hero);
        int lost = TransferAbility(hero, nextChar.characterType);
        Refill(hero);
        HideGains();
        hero.AddProperty_AutoDestory(EntityProperty.Invincible, nextHeroProtection);
        nextHeroBanner.Show([.. PlayData.historyData.listPlayChar, .. PlayData.historyData.listReserveChar], nextChar);
        heroChange.Begin(hero, lost);
        return hero;
    }

    /// <summary>
    /// Hides the numbers of what a hero has gained at his arrival: his gear and abilities raise his health, but that is
    /// no healing.
    /// </summary>
    void HideGains() => Numbers?.Clear();

    // ---- what he has before the run's own abilities ----

    Unit Equip(DB_Character character)
    {
        var hero = myUnit = PlayerUnits.LoadHero(character);
        hero.destorySceneObject = !ruleAsset.IsEnableRevival;
        UpdatePlayerStat(character, hero);
        SetPlayerActiveSkill(character, hero);
        _ApplyItemGradeAbility(character, hero);
        SetPlayerToUI(hero, character);
        hero.skillManager.removePassiveCallback = static id => PlayData.RemoveAbility(id);
        return hero;
    }

    void UpdatePlayerStat(DB_Character character, Unit hero)
    {
        hero.Init();
        PlayerUnits.GiveTalents(hero, EHeroType.eAccount);
        Game.data.AddItemStats(character, hero.statManager.itemStat);

        // The next hero of a survival run takes the pet over.
        if (myPet is { } pet)
        {
            pet.entityOwner = hero;
            pet.parentUID = hero.uid;
        }
        else myPet = PlayerUnits.LoadPet(hero);
    }

    /// <summary>
    /// Fills the hero's skill slots and the HUD's buttons. Call it again when the buttons' layout changes.
    /// </summary>
    /// <param name="forceLevel">The hero level that opens the skills; -1 = his own.</param>
    public void SetPlayerActiveSkill(DB_Character character, Unit unit, int forceLevel = -1) =>
        SkillSlots.Fill(hud, character, unit, forceLevel < 0 ? character.GetLevel() : forceLevel);

    void SetPlayerToUI(Unit hero, DB_Character character)
    {
        hud.joystick.Init(hero.Object.Get<EnityController_VorrinStyle>());
        hud.manaHUD.SetOwner(hero);
        hud.hudTop.SetPlayer(hero, character);
    }

    // ---- how the stage begins for him ----

    void OnStartNewGame(Unit hero)
    {
        foreach (long id in RuneSetAbility.GetSetAbility(Game.equipRunes, Tables.item.table_RuneSetAbility))
            GiveAbility(id, showSystemMsg: false, recordToPlayData: true);
        if (PlayerUnits.HasStartSkill) PlayData.levelChoices.won++;
        Refill(hero);
    }

    static void Refill(Unit hero)
    {
        hero.statManager.SetHP(hero.statManager.MaxHP);
        hero.statManager.SetMP(hero.statManager.MaxMP);
    }

    void OnContinueGame(Unit hero, DB_Character character)
    {
        TransferAbility(hero, character.characterType);

        var stored = PlayData.stageData;
        hero.statManager.SetHP(stored.charHP);
        hero.statManager.SetMP(stored.charMP);
    }

    /// <summary>Whether a choice may come up: not over another, nor while a boss or the next hero arrives.</summary>
    bool MayOffer() => IsPlayerAlive && !IsBossCamTime && !nextHeroBanner.IsOn && !abilitySelect.IsOpen;

    /// <summary>
    /// Offers what the hero may choose before the fight: by a talent, or because the game was closed after a won stage.
    /// </summary>
    IEnumerator<Wait?> OfferOpenChoices()
    {
        while (levelupCount > 0 || PlayData.angelChoices.Open > 0)
        {
            yield return null;
            if (!MayOffer()) continue;
            if (levelupCount > 0) levels.OfferNext(); else ShowAbiltySelectFromAngel(onSelect: null);
        }
    }

    /// <summary>Lets a player get up again by himself in his very first run.</summary>
    void SetForceRevivalAbility()
    {
        if (Game.data.account.dbAccount.AccountExp != 0) return;
        foreach (var row in Tables.ability.table.GetCurrent().Values.Where(row => row.IsForceRevival))
            GiveAbility(row.ID, showSystemMsg: false, recordToPlayData: false);
    }
}
