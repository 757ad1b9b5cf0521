using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The panel of the world dungeon: the player picks difficulty, world and chapter.</summary>
public sealed partial class Velmora_StageSelect_World : StageSelectPanel
{
    [Authored] public UIComponent_DifficultySelector difficultySelector = null!;
    [Authored] public UIComponent_WorldSelector worldSelector = null!;

    /// <summary>The current hero's portrait, and his own tickets.</summary>
    [Authored] public UIComponent_BottomChartList_CharDisplay charDisplay = null!, buttonImage = null!;
    [Authored] public Text text_Atk = null!, text_HP = null!;

    /// <summary>The list of chapters, and what stands in its place on the carousel's last entry.</summary>
    [Authored] public SceneObject windowStageSelectRoot = null!, textComingSoon = null!;

    [Authored] public ScrollView stageScroll = null!;
    [Authored] public LayoutGroup stageGrid = null!;
    [Authored] public UIComponent_World_StageGrid templateChapter = null!;

    /// <summary>The tween that is played for each new list of chapters.</summary>
    [Authored] public Tween? listEntrance;

    /// <summary>The sound that is played when an arrow key selects a chapter.</summary>
    [Authored] public AudioInstance? stepSound;

    /// <summary>
    /// The <see cref="Chapter.WorldID"/> of the chapter on which the panel
    /// opens; 0 = the hero's last world. Set it before the first frame.
    /// </summary>
    public int startSelectWorldID;

    /// <summary>The difficulty on which the panel opens; none = the hero's last one.</summary>
    EDifficulty? startDifficulty;

    List<UIComponent_World_StageGrid> chapters = [];

    /// <summary>The panel. It is known as soon as the window has been opened, before the panel's first frame.</summary>
    public static Velmora_StageSelect_World? Instance { get => field.OrNone(); private set; }

    /// <summary>The selected world; <see cref="EWorld.eEnd"/> on the carousel's last entry.</summary>
    public EWorld selectedWorld { get; private set; } = EWorld.eEnd;

    /// <summary>The number of the selected chapter; 0 = none.</summary>
    public int selectChapter { get; private set; }

    Chapter Selected => new(difficultySelector.curDifficulty, selectedWorld, selectChapter);

    /// <summary>Opens the panel on a chapter. Call it before the first frame.</summary>
    public void OpenOn(Chapter chapter)
    {
        startSelectWorldID = chapter.WorldID;
        startDifficulty = chapter.Difficulty;
    }

    protected override void OnCreated()
    {
        Instance = this;
        infiniteBattleGuide.Enabled = false;
    }

    protected override void OnStarted()
    {
        if (Velmora_StageSelect.Dungeon != DungeonType.WORLD) return;      // the window is about to hide it
        base.OnStarted();
        difficultySelector.onChangeDifficulty = OnDifficultyChange;
        worldSelector.onSelectChange = OnWorldChange;
        infiniteBattle.Click.Listen(OnClickInfiniteBattle);
        ShowHero();
        Run(FollowTickets());

        var wanted = Chapter.FromWorldID(startSelectWorldID);
        if (startSelectWorldID != 0) charLastPlayData.PlayWorldID = (int)wanted.World;
        var difficulty = startDifficulty ?? (EDifficulty)charLastPlayData.PalyDifficulty;
        var world = (EWorld)charLastPlayData.PlayWorldID;
        difficultySelector.BuildDifficultyUI(difficulty);
        ShowWorlds(difficulty, world, wanted.No);
        infiniteBattleGuide.Enabled = new Chapter(EDifficulty.eNormal, world, 1).IsCleared;
    }

    void ShowHero()
    {
        var stat = HeroStats.curCharFinalStat;
        charDisplay.SetData(Hero);
        text_Atk.Content = stat.ShownAttack.ToString("N0");
        text_HP.Content = stat.ShownHealth.ToString("N0");
    }

    // ---- difficulty, world and chapter ----

    /// <summary>Turns to the first world that has not been cleared at that difficulty, else to the last one.</summary>
    public void OnDifficultyChange(EDifficulty difficulty)
    {
        var world = Data.GetBestCleardWorld(dungeonDef.DungeonType, difficulty);
        if (world == EWorld.eEnd) world = EWorld.eWorld1;
        else if (world < Stages.GetLastWorld(dungeonDef.DungeonType, difficulty)) world++;
        ShowWorlds(difficulty, world, chapterNo: 0);
    }

    public void OnWorldChange(EWorld world)
    {
        if (world != selectedWorld) ShowChapters(world, chapterNo: 0);
    }

    void ShowWorlds(EDifficulty difficulty, EWorld world, int chapterNo)
    {
        worldSelector.BuildWorldUI(dungeonDef, difficulty, world);
        ShowChapters(worldSelector.currentWorld, chapterNo);
    }

    /// <param name="chapterNo">The chapter to select if it is open. If not, the last open one is selected.</param>
    void ShowChapters(EWorld world, int chapterNo)
    {
        selectedWorld = world;
        selectChapter = 0;
        UIComponent_World_StageGrid.readyGrid = null;
        windowStageSelectRoot.Active = world != EWorld.eEnd;
        textComingSoon.Active = world == EWorld.eEnd;
        chapters = [];
        stageGrid.Rebuild(templateChapter.Object, Chapter.AllOf(difficultySelector.curDifficulty, world), AddChapter);
        listEntrance?.Restart();
        stageScroll.VerticalPosition = 1;

        var open = chapters.FindAll(item => item.IsSelectable());
        if ((open.Find(item => item.chapter.No == chapterNo) ?? open.LastOrDefault()) is { } chosen) Select(chosen);
        else ShowStartButtons();
    }

    void AddChapter(SceneObject row, Chapter chapter)
    {
        var item = row.Get<UIComponent_World_StageGrid>()!;
        item.SetData(chapter);
        item.onSelect = OnChapterChange;
        chapters.Add(item);
    }

    /// <summary>Selects a chapter, and scrolls it to the middle of the list as far as the list goes.</summary>
    void Select(UIComponent_World_StageGrid item)
    {
        item.OnClickBody();
        Canvases.UpdateAllNow();
        float view = stageScroll.View.Size.Y, list = stageGrid.Placement.Size.Y;
        float middle = (chapters.IndexOf(item) + 0.5f) * list / chapters.Count;
        if (list > view) stageScroll.VerticalPosition = 1 - Math.Clamp((middle - view / 2) / (list - view), 0, 1);
    }

    void OnChapterChange(EWorld world, int chapterNo)
    {
        selectChapter = chapterNo;
        ShowStartButtons();
    }

    // ---- the arrow keys ----

    protected override void OnFrame()
    {
        if (dcInventory.Check(Data.inventory.dfItem)) ShowTickets();
        int across = KeyWay(Key.Left, Key.Right), down = KeyWay(Key.Up, Key.Down);
        if ((across, down) == (0, 0) || IsStarting || !KeyNavigation.IsReachable(back)) return;
        if (across != 0) worldSelector.Turn(across); else StepChapter(down);
    }

    static int KeyWay(Key backward, Key forward) => Input.IsPressed(forward) ? 1 : Input.IsPressed(backward) ? -1 : 0;

    void StepChapter(int way)
    {
        if (chapters.Find(item => item.chapter.No == selectChapter + way) is not { chapter.IsOpen: true } next) return;
        AudioSystem.PlayAudio(stepSound);
        Select(next);
    }
}
