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
    /// <summary>Everything but the panels; hidden for close-ups.</summary>
    [Authored] public SceneObject mainCanvas = null!;

    [Authored] public Velmora_HUD_Top hudTop = null!;
    [Authored] public UI_Battle_Canvas unitBars = null!;
    [Authored] public Velmora_HUD_SystemMessage systemMsg = null!;
    [Authored] public Velmora_Joystick joystick = null!;

    [Authored] public Velmora_AbilitySelect abilitySelect = null!;
    [Authored] public Velmora_Merchant merchnat = null!;

    /// <summary>Holds the joystick; disabled while game time stands.</summary>
    [Authored] public Canvas controllerCanvas = null!;

    /// <summary>Shown in the endless boss mode only.</summary>
    [Authored] public SceneObject text_AutoPlay = null!;
    [Authored] public UIComponent_InfiniteDungeonHUD InfiniteBattleGroup = null!;

    /// <summary>Below this share of his health, the screen's edge warns the hero.</summary>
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
    /// Closes the open panel, if it can be closed. Without one it pauses, but not with the same key press that drops
    /// an aimed skill.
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
