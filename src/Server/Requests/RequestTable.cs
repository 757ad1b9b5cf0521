namespace Velmora.Server;

/// <summary>All that clients can ask for. What is not here does not exist, whatever a message calls itself.</summary>
static class RequestTable
{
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

        new RequestKind<RANK_DATA_REQ, RANK_DATA_ACK>(Leaderboards.Show),
        new RequestKind<RANK_GAME_QUEST_REWARD_REQ, RANK_GAME_QUEST_REWARD_ACK>(RankGame.TakeReward),
    }.ToDictionary(kind => kind.Name);

    public static RequestKind? Find(string name) => kinds.GetValueOrDefault(name);
}
