using Velmora.Account;
using Velmora.Battle;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// All that lies over the battle. It lives through the stages of a run, and is inactive while the pause panel or
/// another scene window covers it.
/// </summary>
public sealed class Velmora_HUD : UIScene, IBattleHud
{
    /// <summary>The object with everything but the panels. It is hidden for close-ups.</summary>
    [Authored] public SceneObject mainCanvas = null!;

    [Authored] public Velmora_HUD_Top hudTop = null!;
    [Authored] public UI_Battle_Canvas unitBars = null!;
    [Authored] public WaveCountdown waveCountdown = null!;
    [Authored] public CheatRow bottomCheats = null!;
    [Authored] public Velmora_HUD_SystemMessage systemMsg = null!;
    [Authored] public Velmora_Joystick joystick = null!;

    [Authored] public Velmora_AbilitySelect abilitySelect = null!;
    [Authored] public Velmora_Merchant merchnat = null!;

    [Authored] public UIComponent_HUD_CharMana manaHUD = null!;

    /// <summary>The layouts of the skill buttons, one for each value of the option "activeSkill".</summary>
    [Authored] public List<SkillLayout> listSkillSlotParent = [];

    /// <summary>The canvas that holds the joystick. It is disabled while game time stands.</summary>
    [Authored] public Canvas controllerCanvas = null!;

    /// <summary>The text that says that the hero plays by himself, shown in the endless boss mode only.</summary>
    [Authored] public SceneObject text_AutoPlay = null!;

    [Authored] public UIComponent_InfiniteDungeonHUD InfiniteBattleGroup = null!;

    /// <summary>The part of his full health below which the screen's edge warns the hero.</summary>
    [Authored] public float lowHealth = 0.25f;

    /// <summary>The layout that the options ask for.</summary>
    SkillLayout skills = null!;

    bool wasAiming;

    /// <summary>Shows the row of cheats and the pause panel's test button. Set by the developers' program.</summary>
    public static ref bool ShowsDeveloperTools => ref developerTools.Value;
    static readonly PerRun<bool> developerTools = new();

    public static Velmora_HUD? Instance { get => field.OrNone(); private set; }

    protected override void OnCreated()
    {
        Instance = this;
        skills = listSkillSlotParent[0];
        bottomCheats.Object.Active = ShowsDeveloperTools;
    }

    /// <summary>Opens the HUD for a new stage, with nothing left of the one before.</summary>
    public static Velmora_HUD Open()
    {
        var hud = UISystem.Instance.Show<Velmora_HUD>()
            ?? throw new InvalidOperationException("The table of windows has no HUD");
        hud.BeginStage();
        return hud;
    }

    void BeginStage()
    {
        ResetUI();
        mainCanvas.Active = true;
        unitBars.Restart();
        hudTop.Restart();
        systemMsg.Clear();
        StopMonsterSpawnTimer();
        SelectActiveSkillContainer();
        bool isEndless = GameDataManager.Instance.data.playData.bossInfiniteBattle;
        InfiniteBattleGroup.Object.Active = text_AutoPlay.Active = isEndless;
    }

    /// <summary>Hides the panels that live in the HUD.</summary>
    public void ResetUI()
    {
        if (abilitySelect.IsOpen) abilitySelect.Close();
        merchnat.OnCancel();
    }

    public void AddUnit(Unit unit) => unitBars.AddUnit(unit);
    public void AddNewMsg(LocalizedKeyArgs message, bool removeOldMsg) => systemMsg.AddNewMsg(message, removeOldMsg);
    public void ShowCharActiveSkillUI(float showTime) => hudTop.ShowCharActiveSkillUI(showTime);

    /// <summary>Opens the result, after a boss the card pick first. From then on these windows lead the way.</summary>
    public void ShowReward(RunResult result) => ResultWindows.Show(result);

    public void PlayMonsterSpawnTimer(string strNum_, int curWave_, int maxWave_, bool last) =>
        waveCountdown.Show(strNum_, curWave_, maxWave_, last);

    public void StopMonsterSpawnTimer() => waveCountdown.SetVisible(false);

    [Bindable] public void OnGotoNextStage() => GameEventSystem.OnEvent(GameEventSystem.EventType.StageClear);

    [Bindable] public void OnClickPause() => Velmora_BattleScene.Instance?.OnClickPause();

    /// <summary>
    /// Closes the open panel, if it can be closed. If none is open it
    /// pauses, but not with the same key press that drops an aimed skill.
    /// </summary>
    public override void OnESC()
    {
        if (merchnat.IsOpen) merchnat.OnESC();
        else if (abilitySelect.IsOpen) abilitySelect.OnESC();
        else if (InfiniteBattleGroup.reportUI.Object.IsActive) InfiniteBattleGroup.reportUI.OnClickClose();
        else if (!wasAiming) OnClickPause();
    }

    // ---- the hero's skills ----

    /// <summary>The buttons of the chosen layout.</summary>
    public List<UIComponent_SkillSlot> listActiveSkillSlot => skills.slots;

    public Image skillCancelArea => skills.cancelArea;
    public SceneObject btnRankModeAbilitySelect => skills.levelUpButton;

    /// <summary>Shows the layout that the options ask for. Its buttons are hidden until they get skills.</summary>
    public void SelectActiveSkillContainer()
    {
        int option = Velmora_Options.data.activeSkill;
        for (int i = 0; i < listSkillSlotParent.Count; i++) listSkillSlotParent[i].Object.Active = i == option;
        skills = listSkillSlotParent.GetAt(option) ?? listSkillSlotParent[0];
        skills.Begin(manaHUD.Object, joystick.joysticGuide);
    }

    /// <param name="uiIndex_">Counts the hero's active skills, without swipe and double tap.</param>
    public void SetSkillData(
        Unit owner_, EnityController_VorrinStyle controller_, int uiIndex_, BattleSkillAsset asset_,
        bool IsEnableUse_, LocalizedKeyArgs unlock_, Action<BattleSkillAsset?>? onClick_)
    {
        int skillIndex = uiIndex_ + EntitySkillManager.ACTIVE_SKILL_START_INDEX;
        var slot = listActiveSkillSlot[uiIndex_];
        slot.SetController(controller_);
        slot.SetData(owner_, skillIndex, asset_, IsEnableUse_, unlock_, onClick_);
    }

    /// <summary>Tells the controller where the buttons are, once they have their skills.</summary>
    /// <param name="chargeSkillIndex">The slot of the skill that a hold readies.</param>
    public void SetSkillUI(EnityController_VorrinStyle controller, int chargeSkillIndex) => controller.SetSkillUI(
        listActiveSkillSlot.ConvertAll(slot => slot.btnSkill), skillCancelArea, chargeSkillIndex);

    // ---- frame by frame ----

    protected override void OnLate()
    {
        var scene = Velmora_BattleScene.Instance;
        controllerCanvas.Enabled = Clock.TimeFactor != 0;
        wasAiming = joystick.controller is { IsSkillReady: true };
        btnRankModeAbilitySelect.Active = scene is { ShowRankModeAbilitySelectButton: true };
        scene?.HurtEdge?.Warns = scene.myUnit is { bInit: true, IsDead: false } hero
            && hero.statManager.hpRate < lowHealth
            && !hero.IsCurrentState<EntityStateRevival>();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        BattleScene.Instance?.HurtEdge?.Warns = false;
    }
}
