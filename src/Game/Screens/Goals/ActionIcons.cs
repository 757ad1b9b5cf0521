/*
 * Maps an action type to its sprite: PathOf picks a resource path, and Of loads it through
 * ResourceManager.
 */
using Velmora.Data;

namespace Velmora.Screens;

using static Velmora.Data.AchieveInfo.AchieveActionType;

/// <summary>The picture of what a quest or an achievement counts.</summary>
public static class ActionIcons
{
    const string Icon = "Resources/UI/Sprites/icon_";

    /// <summary>
    /// The result can be null, so callers have to accept a missing picture.
    /// </summary>
    public static Sprite? Of(AchieveInfo.AchieveActionType action) =>
        ResourceManager.LoadOrCache<Sprite>(PathOf(action), true);

    /// <summary>
    /// Some paths are built on the Icon prefix, others stand alone: eSellItem gives
    /// "Resources/UI/Sprites/icon_ore", eCharacterLevel gives "itemicon/boots_t3". An action
    /// without its own arm gets the quest picture.
    /// </summary>
    static string PathOf(AchieveInfo.AchieveActionType action) => action switch
    {
        eEnchant or eGradeUp => "itemicon/assist_weapon_anvil",
        eSellItem => Icon + "ore",
        eAccountLevel => Icon + "exp",
        eCharacterLevel => "itemicon/boots_t3",
        eAccountAbility => Icon + "talents",
        eRuneCompose => Icon + "rune_fire",
        eBuyRune => "itemicon/box_gacha_rune",
        eKillMonster => Icon + "skull",
        eDungeonClear => Icon + "ranking",
        eGacha or ePetGacha => Icon + "box_treasure",
        eBuyAvatar => Icon + "equip_avatar",
        eSurvivalPlay => "itemicon/ticket_survival",
        eElitePlay => Icon + "events",
        eDungeonPlay => Icon + "battle",
        eBingoLineComplete => Icon + "bingo",
        eBossOnlyDungeonPlay => Icon + "ticket_endless",
        _ => Icon + "quest",
    };
}
