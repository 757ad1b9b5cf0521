/*
 * Sends invitation, leaderboard and cheat requests, and puts the answers where the account keeps
 * them. The Recv_ methods are registered in AddHandlers and run when a request had no callback.
 * Friend data is merged into what is there, and so are leaderboards.
 */
using Velmora.Data;

namespace Velmora.Net;

// Friends, leaderboards and cheats.
public sealed partial class ClientSession
{
    /// <summary>
    /// With onRefused the server's reason for a BadRequest goes there in place of the message box;
    /// onFail still follows.
    /// </summary>
    public void Send_REGISTER_INVITER_REQ(
        long InviteAccountUID, Action<BaseACK>? onRecieve = null, Action? onFail = null,
        Action<string>? onRefused = null) =>
        Send(new REGISTER_INVITER_REQ { InviteAccountUID = InviteAccountUID }, onRecieve, onFail, onRefused);

    public void Recv_REGISTER_INVITER_ACK(BaseACK packet) =>
        dataManager.data.account.friendData.MergeFriendData(((REGISTER_INVITER_ACK)packet).friendData);

    public void Recv_CONFIRM_FRIEND_ACK(BaseACK packet) =>
        dataManager.data.account.friendData.MergeFriendData(((CONFIRM_FRIEND_ACK)packet).friendData);

    /// <summary>
    /// InitSession hooks this up to rankData, which thus asks for boards itself, with both topData
    /// and myData true. It takes no onRecieve, so the answer goes to Recv_RANK_DATA_ACK.
    /// </summary>
    public void Send_RANK_DATA_REQ(RankTableType table, bool topData, bool myData, int changeNo, Action? onFail = null)
    {
        var request = new RANK_DATA_REQ
        {
            rankType = table,
            topData = topData,
            myData = myData,
            rankChangeNo = changeNo,
        };
        SendPacket(request, onFail);
    }

    public void Recv_RANK_DATA_ACK(BaseACK packet)
    {
        var board = (RANK_DATA_ACK)packet;
        dataManager.rankData.Merge(board.rankType, board.season, board.topRank, board.myData);
    }

    public void Send_RANK_GAME_QUEST_REWARD_REQ(
        DB_RankGameQuest questData, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new RANK_GAME_QUEST_REWARD_REQ { questData = questData }, onRecieve, onFail);

    // ---- for developers ----

    /// <param name="cheat">
    /// The cheat, which is sent as JSON. The name of its class tells the server which one it is.
    /// </param>
    public void Send_CHEAT_REQ(object cheat, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        // GetType gives the class of the object itself, not the declared type object, and Name
        // leaves out the namespace.
        var request = new CHEAT_REQ { typeBaseCheat = cheat.GetType().Name, jsonBaseCheat = Json.Write(cheat) };
        SendPacket<CHEAT_ACK>(request, onRecieve, onFail);
    }

    /// <summary>
    /// WithStageOf gets the current play data before UpdatePlayData is called with the result.
    /// </summary>
    public void Recv_CHEAT_ACK(BaseACK packet) =>
        dataManager.data.UpdatePlayData(((CHEAT_ACK)packet).stagePlayData.WithStageOf(dataManager.data.playData));
}
