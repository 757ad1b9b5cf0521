namespace PacketDef;

// ---- the day ----

/// <summary>Asks for the daily reset of the quests and the bingo board.</summary>
public sealed class RESET_DAILY_DATA_REQ : WaitingREQ<RESET_DAILY_DATA_ACK>, IRepeatable;

public sealed class RESET_DAILY_DATA_ACK : ChangeACK;

public sealed class ATTENDANCE_REQ : WaitingREQ<ATTENDANCE_ACK>;

public sealed class ATTENDANCE_ACK : ChangeACK;

public sealed class DAILY_QUEST_REWARD_REQ : WaitingREQ<DAILY_QUEST_REWARD_ACK>
{
    public long QuestID;
}

public sealed class DAILY_QUEST_REWARD_ACK : ChangeACK
{
    public long rewardActionCount;
}

public sealed class DAILY_MISSION_REWARD_REQ : WaitingREQ<DAILY_MISSION_REWARD_ACK>
{
    public long missionID, missionTicketID;
}

public sealed class DAILY_MISSION_REWARD_ACK : ChangeACK;

public sealed class ACHIEVE_REWARD_REQ : WaitingREQ<ACHIEVE_REWARD_ACK>
{
    public long groupID;
}

public sealed class ACHIEVE_REWARD_ACK : ChangeACK;

// ---- bingo ----

/// <summary>Asks for another mission in a cell.</summary>
public sealed class EVENT_BINGO_CELL_CHANGE_REQ : WaitingREQ<EVENT_BINGO_CELL_CHANGE_ACK>
{
    public int cellX, cellY;
    public bool rewardVideo;
    public AdsLogDatas? adsLogData;
}

public sealed class EVENT_BINGO_CELL_CHANGE_ACK : ChangeACK;

/// <summary>Does a cell's mission by watching an advertisement.</summary>
public sealed class EVENT_BINGO_CELL_EVENT_REQ : WaitingREQ<EVENT_BINGO_CELL_EVENT_ACK>
{
    public int cellX, cellY;
    public AdsLogDatas? adsLogData;
}

public sealed class EVENT_BINGO_CELL_EVENT_ACK : ChangeACK;

public sealed class EVENT_BINGO_CELL_REWARD_REQ : WaitingREQ<EVENT_BINGO_CELL_REWARD_ACK>
{
    public int cellX, cellY;
}

public sealed class EVENT_BINGO_CELL_REWARD_ACK : ChangeACK;

// ---- the battle pass ----

public sealed class BATTLE_PASS_REWARD_REQ : WaitingREQ<BATTLE_PASS_REWARD_ACK>
{
    public long ID;

    /// <summary>
    /// The reward's track, as the number of a <see cref="Velmora.Data.BattlePassInfoManager.BPRewardType"/>.
    /// </summary>
    public int rewardType;
}

public sealed class BATTLE_PASS_REWARD_ACK : ChangeACK;

public sealed class BATTLEPASS_UPDATE_SEASON_REQ : WaitingREQ<BATTLEPASS_UPDATE_SEASON_ACK>, IRepeatable;

public sealed class BATTLEPASS_UPDATE_SEASON_ACK : ChangeACK;
