using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

// How the hero enters the stage with his talents, gear and pet, and in a survival run the next hero after him.
public sealed partial class Velmora_BattleScene
{
    /// <summary>Where the pet starts, from its hero.</summary>
    static readonly Vector3 petOffset = 2 * Vector3.UnitX;

    /// <summary>Shows the next hero of a survival run as he arrives.</summary>
    [Authored] public NextHeroBanner nextHeroBanner = null!;

    /// <summary>Seconds for which nothing hurts the next hero.</summary>
    [Authored] public float nextHeroProtection = 5;

    public Unit? myPet { get => field.OrNone(); private set; }

    static IEnumerable<DB_AbilityData> Talents => Game.data.account.ability.abilities;

    void StartHero()
    {
        var character = Game.currentChar;
        var hero = Equip(character);
        flowCamera.Init(hero, stage.layout);

        // A survival run may still be at its first stage when its first hero has fallen.
        if (PlayData.IsNewGame() && PlayData.historyData.listPlayChar.Count == 0) OnStartNewGame(hero);
        else OnContinueGame(hero, character);
        SetForceRevivalAbility();
        HideGains();
    }

    /// <summary>
    /// Takes the place of a fallen hero in a survival run. He enters at the start of the map, and the camera glides
    /// over to him.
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

    /// <summary>What he brings along raises his health anew at each arrival, which is no healing.</summary>
    void HideGains() => Numbers?.Clear();

    /// <summary>Puts the hero at the start of the map, with all that he has before the run's own abilities.</summary>
    Unit Equip(DB_Character character)
    {
        var hero = myUnit = _LoadPlayerUnit(character);
        UpdatePlayerStat(character, hero);
        SetPlayerActiveSkill(character, hero);
        _ApplyItemGradeAbility(character, hero);
        SetPlayerToUI(hero, character);
        hero.skillManager.removePassiveCallback = static id => PlayData.RemoveAbility(id);
        return hero;
    }

    Unit _LoadPlayerUnit(DB_Character character)
    {
        var avatar = Tables.unit.table_Avatar.Find(Game.data.inventory.GetAvatarID(character))!;
        var hero = UnitFactory.Hero(character.unitInfo!, avatar, BattleMap.instance!.startPosition);
        hero.statLv = character.GetLevel();
        hero.destorySceneObject = !ruleAsset.IsEnableRevival;
        return hero;
    }

    void UpdatePlayerStat(DB_Character character, Unit hero)
    {
        hero.Init();
        GiveTalents(hero, EHeroType.eAccount);
        Game.data.AddItemStats(character, hero.statManager.itemStat);

        // The next hero of a survival run takes the pet over.
        if (myPet is { } pet) (pet.entityOwner, pet.parentUID) = (hero, hero.uid);
        else myPet = LoadPet(hero);
    }

    static void GiveTalents(Unit unit, EHeroType owner)
    {
        foreach (var talent in Talents.Where(one => one.AbilltyLevel > 0))
        {
            if (talent.info is not { IsStartSkill: false } row || row.HeroType != owner) continue;
            if (row.LoadAsset<PassiveSkillAsset>() is { } passive)
                unit.skillManager.SetPassiveSkill(passive, talent.AbilltyLevel);
        }
    }

    static Unit? LoadPet(Unit hero)
    {
        var item = Game.curCharacterEquipItems.Find(worn => worn.info?.EquipType == EEquipType.ePet);
        if (item is null || Tables.unit.table_Pet.Find(item.ItemID) is not { } row) return null;

        var place = BattleMap.GetNearValidPosition(hero.Position + petOffset);
        var pet = UnitFactory.Pet(row, hero, PetInfo.GetStatRatio(row, item), place);
        GiveTalents(pet, EHeroType.ePet);
        return pet;
    }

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
        if (Talents.Any(talent => talent.info is { IsStartSkill: true }))
            abilitySelect.Offer(AbilitySelectType.eLevelUp, onSelect: null);
        Refill(hero);
    }

    static void Refill(Unit hero)
    {
        hero.statManager.SetHP(hero.statManager.MaxHP);
        hero.statManager.SetMP(hero.statManager.MaxMP);
    }

    static void OnContinueGame(Unit hero, DB_Character character)
    {
        TransferAbility(hero, character.characterType);

        var stored = PlayData.stageData;
        hero.statManager.SetHP(stored.charHP);
        hero.statManager.SetMP(stored.charMP);

        // Closing the game does not undo a death, nor does it renew an ability that had saved him before.
        if (stored.charHP <= 0) hero.Suicide(DestoryReason.HP);
    }

    /// <summary>A player in his very first run gets up again by himself.</summary>
    void SetForceRevivalAbility()
    {
        if (Game.data.account.dbAccount.AccountExp != 0) return;
        foreach (var row in Tables.ability.table.GetCurrent().Values.Where(row => row.IsForceRevival))
            GiveAbility(row.ID, showSystemMsg: false, recordToPlayData: false);
    }
}
