using Velmora.Account;
using Velmora.Data;

namespace PacketDef;

// ---- friends ----

public sealed class REGISTER_INVITER_REQ : WaitingREQ<REGISTER_INVITER_ACK>, IRepeatable
{
    /// <summary>The number in the invite code.</summary>
    public long InviteAccountUID;
}

public sealed class REGISTER_INVITER_ACK : ChangeACK
{
    public DB_Friend friendData = new();
}

public sealed class REGISTER_FRIEND_REQ : BaseREQ
{
    public long friendUID;
}

public sealed class REGISTER_FRIEND_ACK : BaseACK;

public sealed class CONFIRM_FRIEND_REQ : BaseREQ
{
    public long friendUID;
    public bool confirm;
}

/// <summary>A new friend. The server sends it unasked when somebody has entered the player's invite code.</summary>
public sealed class CONFIRM_FRIEND_ACK : BaseACK
{
    public long friendUID;
    public DB_Friend friendData = new();
}

// ---- ranks ----

public sealed class RANK_DATA_REQ : BaseREQ, IRepeatable
{
    /// <summary>The change number of the client's cached list; -1 = none.</summary>
    public int rankChangeNo;

    public RankTableType rankType;
    public bool topData = true, myData = true;
}

/// <summary>A leaderboard. It brings changes when the look at it has begun a new season.</summary>
public sealed class RANK_DATA_ACK : ChangeACK
{
    public TopRankList? topRank;
    public RankTableType rankType;
    public int season;
    public RankData? myData;
}

public sealed class RANK_GAME_QUEST_REWARD_REQ : WaitingREQ<RANK_GAME_QUEST_REWARD_ACK>
{
    public DB_RankGameQuest questData = new();
}

public sealed class RANK_GAME_QUEST_REWARD_ACK : ChangeACK
{
    public DB_RankGameQuest questData = new();
}

// ---- for developers ----

public sealed class CHEAT_REQ : BaseREQ
{
    /// <summary>The cheat's class name, and the cheat as JSON.</summary>
    public string typeBaseCheat = "", jsonBaseCheat = "";
}

public sealed class CHEAT_ACK : ChangeACK
{
    public StagePlayData stagePlayData = new();
}
