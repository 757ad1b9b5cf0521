using Velmora.Account;
using Velmora.Data;

namespace PacketDef;

public sealed class PLAY_GAME_REQ : WaitingREQ<PLAY_GAME_ACK>, IRepeatable
{
    public sealed class ReserveCharData
    {
        public long uidChar, selectSkill;
    }

    /// <summary>The run is an endless battle: the chapter's boss fight, repeated.</summary>
    public bool bossOnly;

    /// <summary>
    /// The request begins a new run. If not, it continues the stored one, and the other fields are ignored.
    /// </summary>
    public bool newGame;

    public DungeonType dungeonType;
    public EDifficulty difficulty;
    public EWorld world;
    public int chapterNo;

    // The hero and his skill, and the heroes who come after him.
    public long uidChar, activeSkill;
    public List<ReserveCharData> reserveChar = [];

    public bool allOpenCharacter = true;

    /// <summary>
    /// A random number for each new run. By it the server tells a
    /// repeated request from another run; 0 = it is never a repeated one.
    /// </summary>
    public long runKey;
}

public sealed class PLAY_GAME_ACK : ChangeACK
{
    public StagePlayData stagePlayData = new();
}

public sealed class NEXT_STAGE_REQ : BaseREQ, IRepeatable
{
    public StagePlayData stagePlayData = new();
}

public sealed class NEXT_STAGE_ACK : ChangeACK;

/// <summary>Tells that the hero has died, and asks for the next reserve hero.</summary>
public sealed class SPAWN_NEXT_CHAR_REQ : WaitingREQ<SPAWN_NEXT_CHAR_ACK>, IRepeatable
{
    /// <summary>The hero who has died. So the server tells a repeated request from the next hero's death.</summary>
    public long uidFallenChar;

    public List<long> deleteAbility = [], newAbility = [], itemAbilty = [];
    public RunChoices choices = new();
}

public sealed class SPAWN_NEXT_CHAR_ACK : ChangeACK
{
    public float x, y, z;
}

/// <summary>Tells that the hero has died.</summary>
public sealed class DIE_NOT : BaseREQ;

public sealed class REVIVAL_REQ : WaitingREQ<REVIVAL_ACK>
{
    public bool useTicket, showAds;
    public AdsLogDatas? adsLogData;
}

public sealed class REVIVAL_ACK : ChangeACK;

public sealed class END_GAME_REQ : WaitingREQ<END_GAME_ACK>, IRepeatable
{
    public EGameEndReason endReason;
    public StagePlayData stagePlayData = new();
}

public sealed class END_GAME_ACK : ChangeACK
{
    /// <summary>The run's totals, including its last stage.</summary>
    public StagePlayData.HistoryData history = new();

    public long uidChar;
    public int lastPlayWorld;

    /// <summary>The player's rank after a rank game.</summary>
    public RankData? rank;

    /// <summary>The hero whom the run has unlocked, as the number of an <see cref="EHeroType"/>; -1 = none.</summary>
    public int newHeroType = -1;
}

/// <summary>Buys one of the reward cards after a boss.</summary>
public sealed class BATTLE_END_CARD_SELECT_REQ : WaitingREQ<BATTLE_END_CARD_SELECT_ACK>
{
    public int selectIndex;
    public long priceItemID, price;
}

public sealed class BATTLE_END_CARD_SELECT_ACK : ChangeACK;

public sealed class DELETE_GAME_PLAYDATA_REQ : WaitingREQ<DELETE_GAME_PLAYDATA_ACK>;

public sealed class DELETE_GAME_PLAYDATA_ACK : ChangeACK;

public sealed class MERCHANT_BUY_REQ : WaitingREQ<MERCHANT_BUY_ACK>
{
    public MerchantSelectData data = new();
}

public sealed class MERCHANT_BUY_ACK : ChangeACK
{
    public MerchantSelectData changeData = new();
}

/// <summary>Buys an entry to a special dungeon.</summary>
public sealed class SPECIAL_DUNGEON_CASH_PLAY_REQ : WaitingREQ<SPECIAL_DUNGEON_CASH_PLAY_ACK>
{
    public long shopInfoID;
    public DungeonType dungeonType;
}

public sealed class SPECIAL_DUNGEON_CASH_PLAY_ACK : ChangeACK;
