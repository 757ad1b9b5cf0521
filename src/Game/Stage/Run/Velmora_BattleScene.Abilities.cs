using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

// How the abilities of a run, and those of the hero's gear, reach him and his pet.
public sealed partial class Velmora_BattleScene
{
    /// <summary>
    /// Gives an ability to the hero or his pet. A passive stays with him; a skill is run once and not recorded.
    /// </summary>
    /// <param name="recordToPlayData">
    /// Whether the ability lasts for the run. If not, it comes from the hero's gear, anew at each stage.
    /// </param>
    /// <param name="forceLevel">The level of the ability; 0 = one above its present level.</param>
    public void GiveAbility(long id, bool showSystemMsg, bool recordToPlayData, int forceLevel = 0)
    {
        if (Tables.ability.Get(id) is not { } row || row.LoadAsset<SkillAssetRoot>() is not { } asset) return;
        if ((row.HeroType == EHeroType.ePet ? myPet : myUnit) is not { } receiver) return;

        int level = PlayData.GetAbilityID(includeItemAbility: true).Count(owned => owned == id);
        var record = recordToPlayData ? PlayData.stageData.newAbility : PlayData.stageData.itemAbility;
        if (asset is PassiveSkillAsset) record.Add(id);
        UnitFactory.GiveAbility(receiver, asset, forceLevel);
        if (battleState == BattleState.ePlayGame) BattleWarmUp.Prepare(asset);
        if (showSystemMsg) hud.AddNewMsg(row.Describe(level), removeOldMsg: false);
    }

    void _ApplyItemGradeAbility(DB_Character character, Unit unit)
    {
        PlayData.stageData.itemAbility.Clear();
        var released =
            from item in Game.curCharacterEquipItems
            from bonus in item.gradeAbility
            where bonus.AbilityType == ItemGradeAbilityInfo.EItemGradeAbilityType.eAbility && bonus.IsEnable(item)
            select bonus.abilityInfo;

        foreach (var row in released.OfType<AbilityInfo>())
        {
            if (row.IsDoubleTapSkill) SkillSlots.SetDoubleTapSkill(character, unit, row);
            else GiveAbility(row.ID, showSystemMsg: false, recordToPlayData: false);
        }
    }

    /// <summary>Gives a new unit the run's abilities. Those of another hero leave the run.</summary>
    /// <returns>How many abilities have left the run.</returns>
    static int TransferAbility(Unit unit, EHeroType heroType)
    {
        int removed = 0;
        foreach (long id in Enumerable.Reverse(PlayData.GetAbilityID(includeItemAbility: false)))
        {
            if (Tables.ability.Get(id) is not { } row) continue;
            if (row.HeroType == heroType || row.HeroType is EHeroType.eCommon or EHeroType.eAccount or EHeroType.eDevil)
            {
                if (row.LoadAsset<PassiveSkillAsset>() is { } passive) UnitFactory.GiveAbility(unit, passive);
                continue;
            }
            PlayData.RemoveAbility(id);
            removed++;
        }
        return removed;
    }
}
