using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

using static Velmora.Stage.Velmora_BattleScene;

/// <summary>The top of the battle screen: level, gold and stage, and experience or the boss's health.</summary>
public sealed class Velmora_HUD_Top : Component
{
    const string PulseState = "DoScale";

    [Authored] public Text stageNo = null!, lv = null!, earningGold = null!, earningAbilityPoint = null!;

    /// <summary>The animators of gold, ability points and level. They play "DoScale" at each new number.</summary>
    [Authored] public Animator goldScale = null!, abilityPointScale = null!, levelScale = null!;

    [Authored] public SceneObject goldRoot = null!, abilityPointRoot = null!;

    /// <summary>The bar with the run's experience within its level. The boss bar takes its place.</summary>
    [Authored] public Bar exp = null!;

    [Authored] public BossBar bossBar = null!;
    [Authored] public SkillBanner banner = null!;
    [Authored] public Button pause = null!;

    long lastDisplayGold = -1, lastDisplayAbilityPoint = -1, lastRogueLikeLevel = -1, lastRogueLikeExp = -1;
    int lastDisplayStage = -1;

    /// <summary>Begins a new stage. The counters go on from where they are.</summary>
    public void Restart()
    {
        lastDisplayStage = -1;
        abilityPointRoot.Active = UseAbilityPointSystem;
        pause.SetVisible(true);
        banner.Hide();
        bossBar.Show(null, 0);
    }

    public void SetPlayer(Entity entity, DB_Character? dbCharData) => banner.SetPlayer(entity, dbCharData?.unitInfo);

    public void ShowCharActiveSkillUI(float fShowTime) => banner.ShowCharActiveSkillUI(fShowTime);

    protected override void OnFrame()
    {
        UpdateBossUI();
        if (!ClientSession.Instance.IsReadyForStart) return;
        if (GameDataManager.Instance.data.playData is { } run && run.IsValid()) Show(run);
    }

    /// <summary>Redraws what has changed.</summary>
    public void Show(StagePlayData run)
    {
        ShowTitle(run);
        ShowCount(earningGold, goldScale, GoldOf(run), ref lastDisplayGold);
        ShowCount(earningAbilityPoint, abilityPointScale, run.instantAbilityPoint, ref lastDisplayAbilityPoint);
        ShowLevel(run);
    }

    /// <summary>
    /// Shows the stage's name. As soon as it is won, the run is at its next stage, but the hero is not.
    /// </summary>
    void ShowTitle(StagePlayData run)
    {
        if (run.stage == lastDisplayStage || Velmora_BattleScene.Instance?.battleState > BattleState.ePlayGame) return;
        lastDisplayStage = run.stage;
        goldRoot.Active = !run.bossInfiniteBattle;
        stageNo.SetKeyArgs(TitleOf(run));
    }

    static LocalizedKeyArgs TitleOf(StagePlayData run) => run.DungeonType switch
    {
        DungeonType.RANKGAME => new("HUD_RankPoints", run.startData.rankGameScore),
        DungeonType.WORLD when run.bossInfiniteBattle => RematchTitle(run),
        DungeonType.WORLD => new("HUD_스테이지표시", run.worldDisplayStageNo, Chapter.Length),
        _ => new("HUD_스테이지표시", run.stage, GameInfoManager.Instance.stage.GetTotalStageCount(run)),
    };

    /// <summary>The title of a rematch, as in "Rematch 1-5".</summary>
    public static LocalizedKeyArgs RematchTitle(StagePlayData run) =>
        new("UI_InfiniteBattleStageTitle", (int)run.world + 1, run.startData.chapterNo);

    /// <summary>The run's gold, but for what is still flying to the hero.</summary>
    static long GoldOf(StagePlayData run) =>
        run.earningGold + GoldIn(run.historyData.dropItems) + GoldIn(run.stageData.dropItems)
        - (Velmora_BattleScene.Instance?.drops.GoldOnItsWay ?? 0);

    static long GoldIn(List<DB_Item> items)
    {
        long gold = 0;
        foreach (var item in items)
            if (item.ItemID == ItemInfoManager.ITEMID_GOLD) gold += item.ItemCount;
        return gold;
    }

    static void ShowCount(Text label, Animator pulse, long count, ref long shown)
    {
        if (count == shown) return;
        shown = count;
        label.ShowNumber(count, grouped: true);
        if (pulse.IsOn) pulse.Play(PulseState);
    }

    /// <summary>Shows the level and its progress, but for the experience that is still flying to the hero.</summary>
    void ShowLevel(StagePlayData run)
    {
        long onItsWay = Velmora_BattleScene.Instance?.drops.ExpOnItsWay ?? 0;
        long gainedSoFar = run.rogueLikeExp - onItsWay;
        int level = run.LevelBefore(onItsWay);
        if (level == lastRogueLikeLevel && gainedSoFar == lastRogueLikeExp) return;
        var table = GameInfoManager.Instance.roguelikeExp;
        bool isMaximum = level >= table.maximumLevel;
        if (level != lastRogueLikeLevel)
        {
            lv.SetKeyArgs(isMaximum ? new("인게임레벨.최대") : new("레벨.숫자", level));

            // The bar of a new level fills from the left; it must not drain as if something were lost.
            exp.Value = 0;
            exp.Finish();
        }
        lastRogueLikeLevel = level;
        lastRogueLikeExp = gainedSoFar;
        float gained = gainedSoFar - table.GetTotalExp(level);
        exp.Value = isMaximum ? 0 : gained / table.GetLevelupExp(level);
        levelScale.Play(PulseState);
    }

    public void UpdateBossUI()
    {
        float rate = GetBossHPRate();
        bossBar.Show(StageSpawnManager.listEntityBoss.GetAt(0), rate);
        exp.SetVisible(rate <= 0);
    }

    /// <summary>How much of their health all bosses have left together, from 0 to 1; 0 without one.</summary>
    public static float GetBossHPRate() =>
        BossBar.RateOf(StageSpawnManager.listEntityBoss, StageSpawnManager.Instance?.sumBossHP ?? 0);
}
