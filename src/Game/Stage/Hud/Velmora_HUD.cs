using Velmora.Account;
using Velmora.Battle;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// All that lies over the battle. It lives through the stages of a run, and is inactive while the pause panel or
/// another scene window covers it.
/// </summary>
public sealed partial class Velmora_HUD : UIScene, IBattleHud
{
    /// <summary>The object with everything but the panels. It is hidden for close-ups.</summary>
    [Authored] public SceneObject mainCanvas = null!;

    [Authored] public Velmora_HUD_Top hudTop = null!;
    [Authored] public UI_Battle_Canvas unitBars = null!;
    [Authored] public Velmora_HUD_SystemMessage systemMsg = null!;
    [Authored] public Velmora_Joystick joystick = null!;

    [Authored] public Velmora_AbilitySelect abilitySelect = null!;
    [Authored] public Velmora_Merchant merchnat = null!;

    /// <summary>The canvas that holds the joystick. It is disabled while game time stands.</summary>
    [Authored] public Canvas controllerCanvas = null!;

    /// <summary>The text that says that the hero plays by himself, shown in the endless boss mode only.</summary>
    [Authored] public SceneObject text_AutoPlay = null!;
    [Authored] public UIComponent_InfiniteDungeonHUD InfiniteBattleGroup = null!;

    /// <summary>The part of his full health below which the screen's edge warns the hero.</summary>
    [Authored] public float lowHealth = 0.25f;

    bool wasAiming;

    public static Velmora_HUD? Instance { get => field.OrNone(); private set; }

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

    [Bindable] public void OnGotoNextStage() => GameEventSystem.OnEvent(GameEventSystem.EventType.StageClear);

    public void AddUnit(Unit unit) => unitBars.AddUnit(unit);
    public void AddNewMsg(LocalizedKeyArgs message, bool removeOldMsg) => systemMsg.AddNewMsg(message, removeOldMsg);
    public void ShowCharActiveSkillUI(float showTime) => hudTop.ShowCharActiveSkillUI(showTime);

    [Bindable] public void OnClickPause() => Velmora_BattleScene.Instance?.OnClickPause();

    /// <summary>
    /// Closes the open panel, if it can be closed. If none is open it
    /// pauses, but not with the same key press that drops an aimed skill.
    /// </summary>
    public override void OnESC()
    {
        if (merchnat.IsOpen) merchnat.OnCancel();
        else if (abilitySelect.IsOpen) abilitySelect.OnESC();
        else if (InfiniteBattleGroup.reportUI.Object.IsActive) InfiniteBattleGroup.reportUI.OnClickClose();
        else if (!wasAiming) OnClickPause();
    }

    protected override void OnCreated()
    {
        Instance = this;
        BindCheats();
    }

    protected override void OnLate()
    {
        var scene = Velmora_BattleScene.Instance;
        controllerCanvas.Enabled = Clock.TimeFactor != 0;
        wasAiming = joystick.controller is { IsSkillReady: true };
        btnRankModeAbilitySelect.SetVisible(scene is { ShowRankModeAbilitySelectButton: true });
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
