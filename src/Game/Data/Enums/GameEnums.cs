// The enums that tables, records, messages, battle and screens share. Tables and stored rows use the member names.
// A member's display name is the text "<type>.<member>.Name".
namespace Velmora.Data;

/// <summary>The owner of a row or an item. Values from 100 on are playable heroes.</summary>
public enum EHeroType { eAccount, eCommon, eDevil, eMonster, ePet, eIronveil = 100, eQuessa, eOluma, eTavor }

public enum EHeroClassType { eDefender, eHealer, eAssault, eSniper, eWizard, eBox }

/// <summary>The stats, each the index of its value in a stat record; <see cref="eEnd"/> is their count.</summary>
public enum EStatCategory
{
    eHP, eHPRatio, eAttack_P, eDefense_P, eAttack_M, eDefense_M,
    eCriticalRatio, eCriticalDefense, eCriticalDamage, eManaRecovery, eAttackSpeed, eMoveSpeed, eEvasion, eHealRate,
    eAnimSpeed, eEquipStatRate, eLevelupHeal, eHealPlus, eManaRecoveryPlus, eSkillDamage, eNormalDamage,
    eMeleeDamage, eMeleeDefense, eRangeDamage, eRangeDefense, eMPRatio, eDropGoldCount,
    eDefense_BodyCollision, eDefense_Projectile, eDefense_Collider, ePierce_P, ePierce_M,
    eDungeonGoldRatio, eDungeonExpRatio, eCooltimeReduceRatio, eAttack_P_Ratio, eAttack_M_Ratio,
    eEnd,
}

public enum EItemType
{
    eResource, eMaterial, eEquip, eHero, eRandomPick, eSelectBox, eAvatar, eRune, eTimeRewardBox, ePlayTicket,
    eShopAdsTicket, eComsumption, eRelic,
}

/// <summary>Equipment slots. The armour slots must stay consecutive.</summary>
public enum EEquipType
{
    eNone = -1, eWeapon, eArmor, eLowArmor, eBoots, eGloves, eHelmet, ePet, eAvatar, eSubWeapon, eEnd,
}

/// <summary>The grades of items. <see cref="eEnd"/> also means "no grade" or "any grade".</summary>
public enum EItemGrade { eNormal, eMagic, eRare, eUnique, eLegend, eEnd }

public enum ERuneType { eNone = -1, eFire, eLightning, eWind, eEarth, eWater, eMind }
public enum EConsumptionType { eNone = -1, eExpPotion, eEnd }

/// <summary>How a reward row is paid out.</summary>
public enum ERewardType { eNormal, eRandomPick, eSelectBox, eRuleBase }

public enum EWorld { eWorld1, eWorld2, eWorld3, eWorld4, eWorld5, eWorld6, eWorld7, eWorld8, eWorld9, eEnd }
public enum EDifficulty { eNormal, eHard, eExpert, eMaster, T1, T2, T3, T4, eEnd }
public enum DungeonType { NONE, WORLD, SURVIVAL, ELITE, RANKGAME, INFINITE_BOSS }
public enum EStageType { eNormal, eBoss, eMerchant }
public enum MonsterGrade { eNormal, eElite, eBoss, eSummon }
public enum EGameEndReason { Win, Lose, Leave, Delete }

/// <summary>The leaderboards: one for each hero, and one for the rank game.</summary>
public enum RankTableType { None, eIronveil = 100, eQuessa, eOluma, eTavor, RankGame = 10000 }

/// <summary>The teams that a skill or an effect targets.</summary>
[Flags]
public enum TargetTeam { eNone = 0, eSelf = 2, eAlly = 4, eEnemy = 8 }

public enum TargetDistanOrder { eNear, eFar }
