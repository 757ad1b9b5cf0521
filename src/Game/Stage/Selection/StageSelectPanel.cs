using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>Base of the stage selection's panels: the way back, the hero's last play, and the start of a run.</summary>
public abstract class StageSelectPanel : UiComponent
{
    [Authored] public Button play = null!, back = null!, home = null!;

    /// <summary>The dungeon of the panel. It is known from the first frame on.</summary>
    public DungeonDef dungeonDef { get; private set; } = null!;

    /// <summary>The panel's own copy: it may be changed without touching the account.</summary>
    public DB_CharacterLastPlay charLastPlayData { get; private set; } = null!;

    /// <summary>Whether a run has been asked for. Until that fails the panel asks for no other.</summary>
    protected bool IsStarting { get; private set; }

    protected static TotalGameData Data => GameDataManager.Instance.data;
    protected static DB_Character Hero => GameDataManager.Instance.currentChar;
    protected static StageInfoManager Stages => GameInfoManager.Instance.stage;

    protected override void OnStarted()
    {
        play.Click.Listen(OnClickPlay);
        back.Click.Listen(OnClickBack);
        home.Click.Listen(OnClickHome);
        dungeonDef = Stages.GetStageGroup(Velmora_StageSelect.Dungeon)!.dungeonDef;
        charLastPlayData = LastPlayIn(dungeonDef.DungeonType);
    }

    /// <summary>
    /// The hero's last play in a dungeon. If there is none, or one
    /// that the tables no longer know: the first difficulty and world.
    /// </summary>
    static DB_CharacterLastPlay LastPlayIn(DungeonType dungeon)
    {
        var copy = new DB_CharacterLastPlay
        {
            AccountUID = Data.AccountUID, CharacterUID = Hero.CharacterUID, DungeonType = dungeon.ToString(),
        };
        if (Hero.FindLastPlayData(dungeon) is not { } stored) return copy;
        var difficulty = (EDifficulty)stored.PalyDifficulty;
        bool isKnown = Stages.IsValidDifficulty(dungeon, difficulty)
            && stored.PlayWorldID <= (int)Stages.GetLastWorld(dungeon, difficulty);
        if (isKnown) copy.CopyFrom(stored);
        return copy;
    }

    public abstract void OnClickPlay();

    /// <summary>
    /// Goes back to the lobby, also for the back key and even during
    /// a start: if the server is lost, its answer may take long.
    /// </summary>
    public virtual void OnClickBack() => Velmora_StageSelect.ExitToLobby();

    public void OnClickHome()
    {
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Popup);
        Velmora_StageSelect.ExitToLobby();
    }

    /// <summary>The message for a player who lacks the dungeon's tickets.</summary>
    protected LocalizedKeyArgs NoTicketText =>
        new("스페셜던전티켓부족", dungeonDef.nameKey.FromTable().AppendColorTag(TextColours.LackOnPaper));

    /// <summary>Asks for a run of the current hero. Further calls do nothing, unless the request fails.</summary>
    /// <param name="onStarted">Takes the answer in place of the session.</param>
    protected void StartRun(
        EDifficulty difficulty, EWorld world, int chapterNo, bool bossOnly = false,
        List<PLAY_GAME_REQ.ReserveCharData>? reserve = null, Action<BaseACK>? onStarted = null)
    {
        SavedRun.AskBefore(Start);

        void Start()
        {
            if (IsStarting) return;
            IsStarting = true;
            ClientSession.Instance.Send_PLAY_GAME_REQ(
                bossOnly, newGame: true, dungeonDef.DungeonType, difficulty, world, chapterNo,
                Hero.CharacterUID, Hero.ActiveSkillID, reserve, OnBegun, onFail: () => IsStarting = false);
        }

        void OnBegun(BaseACK answer) =>
            GoalNotice.Show(answer, then: () => (onStarted ?? ClientSession.Instance.Recv_PLAY_GAME_ACK)(answer));
    }
}
