using Velmora.Data;

namespace Velmora.Net;

// Other players, and developers.
public sealed partial class ClientSession
{
    public void Send_REGISTER_INVITER_REQ(long InviteAccountUID, Action<BaseACK>? onRecieve = null) =>
        Send(new REGISTER_INVITER_REQ { InviteAccountUID = InviteAccountUID }, onRecieve);

    public void Recv_REGISTER_INVITER_ACK(BaseACK packet)
    {
        Merge(packet);
        dataManager.data.account.friendData.MergeFriendData(((REGISTER_INVITER_ACK)packet).friendData);
    }

    public void Send_RANK_DATA_REQ(RankTableType table, bool topData, bool myData, int changeNo) =>
        SendPacket(new RANK_DATA_REQ { rankType = table, topData = topData, myData = myData, rankChangeNo = changeNo });

    public void Recv_RANK_DATA_ACK(BaseACK packet)
    {
        var board = (RANK_DATA_ACK)packet;
        dataManager.rankData.Merge(board.rankType, board.season, board.topRank, board.myData);
    }

    public void Send_RANK_GAME_QUEST_REWARD_REQ(DB_RankGameQuest questData, Action<BaseACK>? onRecieve = null) =>
        Send(new RANK_GAME_QUEST_REWARD_REQ { questData = questData }, onRecieve);

    // ---- for developers ----

    /// <param name="cheat">Goes to the server whole; its class says what to do.</param>
    public void Send_CHEAT_REQ(object cheat) => SendPacket(new CHEAT_REQ { typeBaseCheat = cheat.GetType().Name, jsonBaseCheat = Json.Write(cheat) });

    public void Recv_CHEAT_ACK(BaseACK packet)
    {
        long before = dataManager.data.account.dbAccount.AccountExp;
        Merge(packet);
        dataManager.data.UpdatePlayData(((CHEAT_ACK)packet).stagePlayData);
        GoogleAchievements.Instance.OnAccountExpChange(before, dataManager.data.account.dbAccount.AccountExp);
    }
}
