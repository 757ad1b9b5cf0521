namespace Velmora.Data;

// Item ids and amounts that the code refers to.
public sealed partial class ItemInfoManager
{
    public const long
        ITEMID_TICKET = 1000,
        ITEMID_CASH = 10001,
        ITEMID_GOLD = 10002,
        ITEMID_ADS_ROULETTE_TICKET = 2002,
        CARD_SELECT_AD_TICKET_ITEMID = 2003,
        ITEMID_DAILY_MISSION_TICKET = 2004,
        ITEMID_PLAYTICK_PAYBACK = 2005,
        ITEMID_BATTLEPASS_CASH_TICKET = 2011,
        TIME_REWARD_TICKET_ID = 2012,
        ITEMID_ADS_PLAY_TICKET = 2013,
        RANKGAME_FREE_REWARD_TICKET_ITEM_ID = 2017,
        ITEMID_ADS_MERCHANT_TICKET = 2031,
        ITEMID_INFINITEBATTLE_TICKET = 3000,
        ITEMID_ATTENDANCE_TICKET = 4007,
        ITEMID_ATTENDANCE_SUM = 4008;

    // Ids in the table of recharge counters.
    public const long
        AUTO_RECHARGE_ID_DAILY_QUEST = 24,
        AUTO_RECHARGE_ID_BINGO_RESET_ENABLE = 25;

    // What things cost.
    public const int
        PLAY_TICKET_USE_COUNT = 5,
        REVIVAL_GEM_COUNT = 50,
        CARD_SELECT_TICKET_COUNT = 5,
        CARD_SELECT_GEM_COUNT = 50;

    // Settings of the time reward.
    public const int
        TIME_REWARD_REQ_MIN_COUNT = 30,
        TIME_REWARD_TICKET_PER_GOLD = 45,
        TIME_REWARD_SCROLL_TICKET_COUNT = 10,
        TIME_REWARD_BOX_MAX_COUNT = 3;
}
