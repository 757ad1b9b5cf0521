using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// One stage of a run, from the hero's entry to the gate or the result. It ends with its scene: what must last longer
/// is in the run's data. This file starts the stage, and <c>Velmora_BattleScene.States.cs</c> tells its course.
/// </summary>
public sealed partial class Velmora_BattleScene : BattleScene
{
    /// <summary>Whether abilities cost points. In this game they don't.</summary>
    public static ref bool UseAbilityPointSystem => ref abilityPoints.Value;
    static readonly PerRun<bool> abilityPoints = new();

    /// <summary>The camera, which follows the hero.</summary>
    [Authored] public EntityFlowCamera flowCamera = null!;

    /// <summary>The coins and items that lie on the ground.</summary>
    [Authored] public StageDrops drops = null!;

    /// <summary>The animator that shows the stage's number, or the call to fight after a boss's entrance.</summary>
    [Authored] public Animator startAnimator = null!;

    /// <summary>The wipe between two stages.</summary>
    [Authored] public StageCurtain curtain = null!;

    /// <summary>The effect that is shown on the hero when he gains a level of the run.</summary>
    [Authored] public SceneObject levelupEff = null!;

    /// <summary>The effect that is shown where a wave is about to bring a monster.</summary>
    [Authored] public SceneObject templateSpawnEff = null!;

    readonly ReportRetry retry;
    readonly StageReport stageReport;
    readonly RunEndReport endReport;
    readonly StageRoulette stageRoulette;

    Stage stage = null!;
    Velmora_HUD hud = null!;
    RunLevels levels = null!;
    HeroChange heroChange = null!;

    public Velmora_BattleScene()
    {
        retry = new(this);
        stageReport = new(retry);
        endReport = new(retry);
        stageRoulette = new(this);
    }

    /// <summary>The stage's battle; none outside a stage.</summary>
    public static new Velmora_BattleScene? Instance => BattleScene.Instance as Velmora_BattleScene;

    /// <summary>The rule of the run's kind of dungeon.</summary>
    public DungeonRuleAsset ruleAsset { get; private set; } = null!;

    static GameInfoManager Tables => GameInfoManager.Instance;
    static GameDataManager Game => GameDataManager.Instance;

    /// <summary>The run's data. Never keep it: the server's answers replace the object.</summary>
    static StagePlayData PlayData => Game.data.playData;

    /// <summary>
    /// Sets the rule and the HUD. Monsters ask for them as they start, which may be before this scene does.
    /// </summary>
    protected override void OnCreated()
    {
        GameWindows.InitUISystem();
        DamageTextController.CreateIfMissing();
        base.OnCreated();
        Rule = ruleAsset = DungeonRuleAsset.LoadDungeonRule(PlayData);
        ruleAsset.OnInitNewGame(PlayData);
        Hud = hud = Velmora_HUD.Open();
        levels = new(hud.abilitySelect, levelupEff);
        heroChange = new(this, retry, hud.abilitySelect, MayOffer);
        drops.onCredited = OnDropCredited;
        drops.onArrived = OnDropArrived;
        Entity.onEntityDie += OnFall;
        GameEventSystem.AddListner(GameEventSystem.EventType.UnitDie, OnUnitDie);
    }

    protected override void OnStarted()
    {
        UnrecordedWin.Forget();
        BattleMap.instance!.Init();
        stage = Stage.Current!;
        isLastStage = PlayData.IsLastStage;
        StartHero();
        var merchant = Velmora_Stage_Merchant._ShowupMerchant();
        WarmUp(merchant);

        AudioSystem.Instance?.PlayMusic(StageMusic.Of(PlayData), immediate: false);
        Device.StaysAwake = PlayData.bossInfiniteBattle;
        battleState = BattleState.ePlayGame;
        Run(new StageOpening(stage, startAnimator).Play());
    }

    protected override void OnDestroyed()
    {
        retry.KeepUnanswered();
        Entity.onEntityDie -= OnFall;
        GameEventSystem.RemoveListner(GameEventSystem.EventType.UnitDie, OnUnitDie);
        Device.StaysAwake = false;
        base.OnDestroyed();
    }

    /// <summary>Fills the pools of all that this fight can show, so that no first use stalls a frame.</summary>
    void WarmUp(SceneObject? merchant)
    {
        var ofMonsters = Tables.ability.FindAllAbilities(EHeroType.eMonster) ?? [];
        var abilities = PlayData.GetAbilityID(includeItemAbility: true).Select(Tables.ability.Get).Concat(ofMonsters);
        var assets = abilities.Select(row => row?.LoadAsset<SkillAssetRoot>());
        Tables.reward.Prepare();
        AudioSystem.Silently(drops.Reserve);
        BattleWarmUp.Prepare([this, myUnit, myPet, stage, merchant, .. stage.Foes, .. assets]);
    }

    // ---- pausing ----

    /// <summary>Opens the pause panel, but not while the run's outcome or the next stage is on its way.</summary>
    public void OnClickPause()
    {
        bool isOnStage = battleState
            is BattleState.ePlayGame or BattleState.eWin or BattleState.eAfterWin or BattleState.eGateOpen;
        if (isOnStage && IsPlayerAlive && !endReport.IsSent) UISystem.Instance.Show("Velmora_HUD_Pause");
    }

    protected override void OnPaused(bool paused)
    {
        if (paused) PauseFight();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused) PauseUnattendedFight();
    }

    /// <summary>
    /// Pauses while the player is busy elsewhere, except in an endless battle, which is meant to run beside that.
    /// </summary>
    void PauseUnattendedFight()
    {
        if (!PlayData.bossInfiniteBattle) PauseFight();
    }

    void PauseFight()
    {
        bool isInDanger = IsFighting && !stage.spawnManager.IsStageClear();
        if (isInDanger && hud.IsOn && !abilitySelect.IsOpen) OnClickPause();
    }
}
