using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's battle page: the current hero, the play button, and the buttons that open popups.</summary>
public sealed partial class Velmora_LobbyBattle : UiComponent
{
    const RankTableType RankGame = RankTableType.RankGame;

    /// <summary>The buttons that start a run and open the rank game, shown while the hero may play.</summary>
    [Authored] public Button play = null!, rankGamePlay = null!;

    /// <summary>The button of the bingo board, shown once a world has been cleared.</summary>
    [Authored] public Button btnBingo = null!;

    [Authored] public Text textCharName = null!, missionText = null!;

    /// <summary>The current hero's face beside his mission, and his experience.</summary>
    [Authored] public UIComponent_CharToggle charMissionFace = null!;
    [Authored] public UIComponent_BottomChartList_CharDisplay currentCharDisplay = null!;

    /// <summary>The text that says how a locked hero is unlocked.</summary>
    [Authored] public Text textCharOpenCondition = null!;

    /// <summary>What the next run costs: tickets of the hero, or of the account.</summary>
    [Authored] public SceneObject goPlayWithCharTicket = null!, goPlayAccountTicket = null!;

    [Authored] public SceneObject battlePassRewardMark = null!, attendanceReddot = null!;

    /// <summary>The red dot on the way to the hero guide. Its key holds "{HeroType}".</summary>
    [Authored] public GuideRedDot skillReddot = null!;

    [Authored] public Text text_Season = null!, text_BattlePassLevel = null!;
    [Authored] public Bar battlePassSlider = null!;

    /// <summary>The points of this season's rank game.</summary>
    [Authored] public CountedText curSeasonRanking = null!;

    readonly ZDataFlagChecker dcInventory = new(-1), dcHeroes = new(-1);
    readonly ZDataFlagChecker dcBattlePass = new(-1);

    static TotalGameData Data => GameDataManager.Instance.data;
    static DB_Character Hero => GameDataManager.Instance.currentChar;

    protected override void OnStarted()
    {
        var session = ClientSession.Instance;
        if (session.IsReadyForStart)
        {
            session.Send_POSTBOX_UPDATE_REQ();
            session.RESET_DAILY_DATA_IF_NEED();
            session.Send_RANK_DATA_REQ(RankGame, topData: false, myData: true, changeNo: -1);
        }
        Run(AfterPopups());
    }

    protected override void OnEnabled()
    {
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);
        UpdateUIs();      // the hero may have changed while the page was hidden
    }

    protected override void OnDisabled() =>
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);

    void OnCharChange(GameEventSystem.EventInfo? info) => UpdateUIs();

    protected override void OnFrame()
    {
        if (dcInventory.Check(Data.inventory.dfItem) | dcHeroes.Check(Data.dfCharacterChange)) UpdateUIs();
        if (dcBattlePass.Check(Data.dfBattlePass)) ShowBattlePass();
        curSeasonRanking.Show(Data.GetRankGamePoint());
    }

    // ---- what it shows ----

    void UpdateUIs()
    {
        var hero = Hero;
        textCharName.SetKeyFormat("캐릭터레벨_이름", hero.GetLevel(), LocalizedKeyArgs.FromEnum(hero.characterType));
        charMissionFace.SetData(hero);
        currentCharDisplay.SetData(hero);
        skillReddot.SetReplacer("{HeroType}", hero.characterType.ToString());
        _DisplayMissionButton(hero);
        ShowPrice(hero);
        ShowWhetherOpen(hero);
        btnBingo.SetVisible(Data.GetBestCleardWorld(DungeonType.WORLD, EDifficulty.eNormal) != EWorld.eEnd);
        attendanceReddot.SetVisible(Data.inventory.GetItemCount(ItemInfoManager.ITEMID_ATTENDANCE_TICKET) > 0);
        ShowBattlePass();      // a bought pass opens rewards
    }

    void _DisplayMissionButton(DB_Character hero)
    {
        var next = GameInfoManager.Instance.quest.GetNextQuest(hero.ClearMissionID, hero.characterType);
        missionText.SetKeyArgs(next is null ? new("미션완료") : new("도달기록", next.Name));
    }

    void ShowPrice(DB_Character hero)
    {
        bool isOwn = Data.inventory.HasTicketsOf(hero.characterType);
        goPlayWithCharTicket.SetVisible(isOwn);
        goPlayAccountTicket.SetVisible(!isOwn);
    }

    void ShowWhetherOpen(DB_Character hero)
    {
        bool isOpen = hero.IsEnablePlay;
        play.SetVisible(isOpen);
        rankGamePlay.SetVisible(isOpen);
        textCharOpenCondition.SetVisible(!isOpen);
        if (!isOpen) textCharOpenCondition.SetUnlockCondition(hero.characterType);
    }

    void ShowBattlePass()
    {
        var pass = Data.account.battlePass.dbBattlePass;
        var table = GameInfoManager.Instance.battlePass;
        battlePassSlider.Value = table.GetKillRatio(pass.SeasonNumber, pass.KillCount, out long level, out _, out _);
        text_BattlePassLevel.SetKeyFormat("레벨.숫자", level);
        text_Season.SetKeyFormat("UI_SEASON", pass.SeasonNumber);
        battlePassRewardMark.SetVisible(Data.HaveUnlockState());
    }
}
