using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Makes battle units of the account's heroes and pets, and gives them their talents.</summary>
public static class PlayerUnits
{
    /// <summary>Where the pet starts, from its hero.</summary>
    static readonly Vector3 petOffset = 2 * Vector3.UnitX;

    static GameInfoManager Tables => GameInfoManager.Instance;
    static GameDataManager Game => GameDataManager.Instance;

    static IEnumerable<DB_AbilityData> Talents => Game.data.account.ability.abilities;

    /// <summary>A talent lets the player choose an ability before a run's first fight.</summary>
    public static bool HasStartSkill => Talents.Any(talent => talent.info is { IsStartSkill: true });

    /// <summary>A hero in his costume at the start of the map, not yet initialised.</summary>
    public static Unit LoadHero(DB_Character character)
    {
        var avatar = Tables.unit.table_Avatar.Find(Game.data.inventory.GetAvatarID(character))!;
        var hero = UnitFactory.Hero(character.unitInfo!, avatar, BattleMap.instance!.startPosition);
        hero.statLv = character.GetLevel();
        return hero;
    }

    /// <summary>The pet that the current hero has equipped; none without one.</summary>
    public static Unit? LoadPet(Unit hero)
    {
        var item = Game.curCharacterEquipItems.Find(worn => worn.info?.EquipType == EEquipType.ePet);
        if (item is null || Tables.unit.table_Pet.Find(item.ItemID) is not { } row) return null;

        var place = BattleMap.GetNearValidPosition(hero.Position + petOffset);
        var pet = UnitFactory.Pet(row, hero, PetInfo.GetStatRatio(row, item), place);
        GiveTalents(pet, EHeroType.ePet);
        return pet;
    }

    /// <param name="owner">Whose talents they are: the account's or the pet's.</param>
    public static void GiveTalents(Unit unit, EHeroType owner)
    {
        foreach (var talent in Talents.Where(one => one.AbilltyLevel > 0))
        {
            if (talent.info is not { IsStartSkill: false } row || row.HeroType != owner) continue;
            if (row.LoadAsset<PassiveSkillAsset>() is { } passive)
                unit.skillManager.SetPassiveSkill(passive, talent.AbilltyLevel);
        }
    }
}
