/*
 * Maps the name of a message type to the object that parses it, runs its rule and makes its
 * answer. The table is built once, when the class is first used, and is only read afterwards,
 * through Find. RequestDesk works with such an entry: it calls Read on the text, begins a
 * transaction, then calls Handle, which passes the scope, the typed request and a new answer to
 * the method named here. The rule fills that answer in place, or throws a Refusal to have its
 * changes rolled back. A notice's rule gets the scope alone, and nothing is sent back.
 */
namespace Velmora.Server;

/// <summary>Every request that the server accepts, with its rule. Other message names are ignored.</summary>
static class RequestTable
{
    /// <summary>
    /// The key is the C# name of the request type, so LOGIN_REQ is found as "LOGIN_REQ", and
    /// renaming the type renames the message. Two entries for one type would make ToDictionary
    /// throw, and the class could not be used at all. IsForStrangers stands only on the three
    /// sign-in requests: the desk lets them through without an account and gives them an empty
    /// cache. Any other entry is refused with No.SignIn before its text is parsed while the
    /// connection has no account, so set the flag only on a rule that can work without one.
    /// </summary>
    static readonly Dictionary<string, RequestKind> kinds = new RequestKind[]
    {
        new RequestKind<CONNECT_REQ, CONNECT_ACK>(SignIn.Connect) { IsForStrangers = true },
        new RequestKind<GAME_SERVER_FAILOVER_REQ, GAME_SERVER_FAILOVER_ACK>(SignIn.FailOver) { IsForStrangers = true },
        new RequestKind<LOGIN_REQ, LOGIN_ACK>(SignIn.Login) { IsForStrangers = true },

        new RequestKind<PLAY_GAME_REQ, PLAY_GAME_ACK>(RunStart.Play),
        new RequestKind<NEXT_STAGE_REQ, NEXT_STAGE_ACK>(RunStages.Next),
        new NoticeKind<DIE_NOT>(RunStages.Die),
        new RequestKind<REVIVAL_REQ, REVIVAL_ACK>(RunStages.Revive),
        new RequestKind<SPAWN_NEXT_CHAR_REQ, SPAWN_NEXT_CHAR_ACK>(RunStages.SendNextHero),
        new RequestKind<END_GAME_REQ, END_GAME_ACK>(RunEnd.End),
        new RequestKind<DELETE_GAME_PLAYDATA_REQ, DELETE_GAME_PLAYDATA_ACK>(RunEnd.Delete),
        new RequestKind<BATTLE_END_CARD_SELECT_REQ, BATTLE_END_CARD_SELECT_ACK>(RunRewards.PickCard),

        new RequestKind<MERCHANT_BUY_REQ, MERCHANT_BUY_ACK>(Merchant.Buy),
        new RequestKind<SPECIAL_DUNGEON_CASH_PLAY_REQ, SPECIAL_DUNGEON_CASH_PLAY_ACK>(Shopping.BuyEntry),

        new RequestKind<EQUIP_CHAR_ITEM_REQ, EQUIP_CHAR_ITEM_ACK>(Equipping.EquipItem),
        new RequestKind<EQUIP_ITEM_REQ, EQUIP_ITEM_ACK>(Equipping.EquipRune),
        new RequestKind<LEVELUP_ITEM_REQ, LEVELUP_ITEM_ACK>(EquipmentUpgrades.LevelUp),
        new RequestKind<LEVELUP_RELIC_REQ, LEVELUP_RELIC_ACK>(Relics.LevelUp),
        new RequestKind<ITEM_GRADE_UP_REQ, ITEM_GRADE_UP_ACK>(EquipmentUpgrades.RaiseGrade),
        new RequestKind<CRAFT_ITEM_REQ, CRAFT_ITEM_ACK>(EquipmentUpgrades.Fuse),
        new RequestKind<NEW_ITEM_ABILITY_REQ, NEW_ITEM_ABILITY_ACK>(GradeAbilities.Replace),
        new RequestKind<ITEM_ABILITY_MIGRATION_REQ, ITEM_ABILITY_MIGRATION_ACK>(GradeAbilities.AddMissing),
        new RequestKind<RUNE_COMPOSE_REQ, RUNE_COMPOSE_ACK>(RuneComposition.Compose),
        new RequestKind<MAKE_ITEM_REQ, MAKE_ITEM_ACK>(Crafting.MakeItem),
        new RequestKind<DECOMPOSE_EQUIP_REQ, DECOMPOSE_EQUIP_ACK>(EquipmentDecomposition.Decompose),
        new RequestKind<USE_CONSUMPTION_ITEM_REQ, USE_CONSUMPTION_ITEM_ACK>(Consumables.DrinkPotion),
        new RequestKind<SELECTBOX_OPEN_REQ, SELECTBOX_OPEN_ACK>(Consumables.OpenSelectBox),
        new RequestKind<DECREASE_ITEM_REQ, DECREASE_ITEM_ACK>(Consumables.Discard),

        new RequestKind<LEARN_SKILL_REQ, LEARN_SKILL_ACK>(HeroSkills.Learn),
        new RequestKind<SKILL_LEVELUP_REQ, SKILL_LEVELUP_ACK>(HeroSkills.LevelUp),
        new RequestKind<CHAR_LONGTAP_SKILL_CHANGE_REQ, CHAR_LONGTAP_SKILL_CHANGE_ACK>(HeroSkills.Choose),
        new RequestKind<UPGRADE_TALENT_REQ, UPGRADE_TALENT_ACK>(Talents.Upgrade),

        new RequestKind<SHOP_BUYITEM_REQ, SHOP_BUYITEM_ACK>(Shopping.Buy),
        new RequestKind<TIME_REWARD_REQ, TIME_REWARD_ACK>(TimeReward.Take),
        new RequestKind<TIME_REWARD_BOX_OPEN_REQ, TIME_REWARD_BOX_OPEN_ACK>(TimeRewardBoxes.StartTimer),
        new RequestKind<TIME_REWARD_BOX_REWARD_REQ, TIME_REWARD_BOX_REWARD_ACK>(TimeRewardBoxes.Open),
        new RequestKind<POSTBOX_UPDATE_REQ, POSTBOX_UPDATE_ACK>(PostBox.Update),
        new RequestKind<POSTBOX_CLAIM_REQ, POSTBOX_CLAIM_ACK>(PostBox.Claim),

        new RequestKind<RESET_DAILY_DATA_REQ, RESET_DAILY_DATA_ACK>(DailyReset.Reset),
        new RequestKind<ATTENDANCE_REQ, ATTENDANCE_ACK>(Attendance.Attend),
        new RequestKind<DAILY_QUEST_REWARD_REQ, DAILY_QUEST_REWARD_ACK>(DailyQuests.TakeReward),
        new RequestKind<DAILY_MISSION_REWARD_REQ, DAILY_MISSION_REWARD_ACK>(DailyMission.TakeReward),
        new RequestKind<ACHIEVE_REWARD_REQ, ACHIEVE_REWARD_ACK>(Achievements.TakeReward),
        new RequestKind<BATTLE_PASS_REWARD_REQ, BATTLE_PASS_REWARD_ACK>(BattlePass.TakeReward),
        new RequestKind<BATTLEPASS_UPDATE_SEASON_REQ, BATTLEPASS_UPDATE_SEASON_ACK>(BattlePass.UpdateSeason),
        new RequestKind<EVENT_BINGO_CELL_CHANGE_REQ, EVENT_BINGO_CELL_CHANGE_ACK>(Bingo.ChangeMission),
        new RequestKind<EVENT_BINGO_CELL_EVENT_REQ, EVENT_BINGO_CELL_EVENT_ACK>(Bingo.WatchAdvert),
        new RequestKind<EVENT_BINGO_CELL_REWARD_REQ, EVENT_BINGO_CELL_REWARD_ACK>(Bingo.TakeReward),

        new RequestKind<RANK_DATA_REQ, RANK_DATA_ACK>(Leaderboards.Show),
        new RequestKind<RANK_GAME_QUEST_REWARD_REQ, RANK_GAME_QUEST_REWARD_ACK>(RankGame.TakeReward),

        new RequestKind<UPDATE_AGREEMENT_REQ, UPDATE_AGREEMENT_ACK>(Profile.Agree),
        new RequestKind<GUIDE_COMPLETE_REQ, GUIDE_COMPLETE_ACK>(Profile.CompleteGuide),
        new RequestKind<REGISTER_NICKNAME_REQ, REGISTER_NICKNAME_ACK>(Profile.ChooseName),
        new NoticeKind<SHOW_REVIEW_POPUP_NOT>(Profile.HasSeenReview),
        new NoticeKind<SHOW_PACKAGE_RECOMMEND_NOT>(Profile.HasSeenPackages),
        new RequestKind<REGISTER_INVITER_REQ, REGISTER_INVITER_ACK>(Friends.NameInviter),
        new RequestKind<QUERY_DEVICE_ACCOUNT_REQ, QUERY_DEVICE_ACCOUNT_ACK>(AccountLinking.ShowAccounts),
        new RequestKind<ACCOUNT_LINK_REQ, ACCOUNT_LINK_ACK>(AccountLinking.Link),
        new RequestKind<CHEAT_REQ, CHEAT_ACK>(Cheats.Carry),

        // Always refused: runs unlock heroes and pay missions, and friends are made by invite code.
        new RequestKind<REGISTER_FRIEND_REQ, REGISTER_FRIEND_ACK>(Never),
        new RequestKind<CONFIRM_FRIEND_REQ, CONFIRM_FRIEND_ACK>(Never),
        new RequestKind<CREATE_NEW_CHARACTER_REQ, CREATE_NEW_CHARACTER_ACK>(Never),
        new RequestKind<MISSION_REWARD_REQ, MISSION_REWARD_ACK>(Never),
    }.ToDictionary(kind => kind.Name);

    /// <summary>
    /// The base types in the signature let this one method serve as the rule of any request and
    /// answer pair. A listed request that ends here is still parsed and answered, with the text key
    /// "Server:NotAllowed", whereas a name without an entry has no kind that could build an answer.
    /// </summary>
    static void Never(RequestScope my, BaseREQ ask, BaseACK answer) => throw new Refusal(No.NotAllowed);

    /// <summary>
    /// Gives null for a name that is not in the table, which the caller must handle. The comparison
    /// is exact, so "login_req" finds nothing. A null name throws.
    /// </summary>
    public static RequestKind? Find(string name) => kinds.GetValueOrDefault(name);
}
