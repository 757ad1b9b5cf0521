using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

using static Velmora.Battle.EnityController_VorrinStyle;

/// <summary>
/// One lesson of the tutorial stage. When the hero walks into its box, a foe winds up, the picture stops,
/// and it goes on only when the player has made the gesture.
/// </summary>
public sealed partial class Velmora_Tutorial : Component
{
    /// <summary>The gesture that is taught.</summary>
    [Authored] public EControl controlType = EControl.eSwipe;

    /// <summary>
    /// The trigger that starts the lesson when the hero walks into
    /// it. Author it disabled when there are foes to beat first.
    /// </summary>
    [Authored] public Collider boxCollider = null!;

    /// <summary>The foes who must die before the trigger is enabled; empty = it works from the start.</summary>
    [Authored] public List<Entity> listTriggerEntity = [];

    /// <summary>Seconds from the death of the last of those foes until the trigger is enabled.</summary>
    [Authored] public float triggerWaitTime = 1;

    /// <summary>The object that leads the hero to the enabled trigger; none = nothing does.</summary>
    [Authored] public SceneObject? objectAtTrigger;

    /// <summary>An earlier hint, which is hidden when the lesson starts.</summary>
    [Authored] public SceneObject? earlierHint;

    /// <summary>The place to which the hero is moved for the lesson; none = he stays where he is.</summary>
    [Authored] public Placement? playerPos;

    /// <summary>The foe who begins an attack on the hero; none = nobody does.</summary>
    [Authored] public Entity? actionEnemy;

    /// <summary>Seconds of the foe's attack before the picture stops and the lesson asks for the gesture.</summary>
    [Authored] public float waitTime = 1;

    /// <summary>The object that shows the gesture.</summary>
    [Authored] public SceneObject objGuideUI = null!;
    [Authored] public Text text_ControlDesc = null!;

    /// <summary>The object that takes the controls away until the gesture is asked for.</summary>
    [Authored] public SceneObject objInputMask = null!;

    TimeScaleData playerTimeScale, othersTimeScale;

    /// <summary>Whether the player has made the gesture.</summary>
    bool IsUseControl;

    /// <summary>Whether the picture stands still and waits for the gesture.</summary>
    public bool IsAsking { get; private set; }

    static GameTimeManager Time => GameTimeManager.Instance;

    // ---- before the lesson ----

    protected override void OnStarted()
    {
        IsSkillUse_OnlyButton = RemoteConfigInit.Instance.GetBool("Skill_OnlyButton");
        if (listTriggerEntity.Count == 0) return;
        objectAtTrigger.SetVisible(false);
        GameEventSystem.AddListner(GameEventSystem.EventType.UnitDie, OnUnitDie);
    }

    protected override void OnDestroyed()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.UnitDie, OnUnitDie);
        EndButtonGuide();
    }

    void OnUnitDie(GameEventSystem.EventInfo? info)
    {
        if (listTriggerEntity.Remove(((UnitDieEventInfo)info!).entity) && listTriggerEntity.Count == 0) Run(OpenBox());
    }

    IEnumerator<Wait?> OpenBox()
    {
        yield return Wait.Seconds(triggerWaitTime);
        boxCollider.Enabled = true;
        objectAtTrigger.SetVisible(true);
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (BattleScene.Instance?.myUnit is not { IsDead: false } hero || BoneTransform.OwnerOf(other) != hero) return;
        boxCollider.Enabled = false;
        Run(Teach(hero, hero.Object.Get<EnityController_VorrinStyle>()!));
    }

    // ---- the lesson ----

    IEnumerator<Wait?> Teach(Unit hero, EnityController_VorrinStyle controller)
    {
        // It waits until the hero has got up: frozen while he does, he could never make the gesture.
        while (hero.IsCurrentState<EntityStateRevival>()) yield return null;
        InitPlayer(hero);
        while (actionEnemy is { bInit: false }) yield return null;
        if (actionEnemy.OrNone() is { } foe) Threaten(hero, foe);
        yield return Wait.Seconds(waitTime);

        Ask(hero, controller);
        while (!IsUseControl && !hero.IsDead)
        {
            if (controlType == EControl.eChargeSkill) GuideAim(hero, controller);
            yield return null;
        }
        Finish(controller);
    }

    void InitPlayer(Unit hero)
    {
        objInputMask.Active = true;
        objectAtTrigger.SetVisible(false);
        earlierHint.SetVisible(false);
        Velmora_HUD.Instance?.hudTop.pause.SetVisible(false);

        hero.moveBehaviour.Cancel();
        hero.ChangeState<EntityStateBase>("Idle");
        if (playerPos) hero.Position = playerPos.Position;
        playerTimeScale = Time.ChangeTimeScale([hero], GameTimeManager.Endless, 0);
    }

    static void Threaten(Unit hero, Entity foe)
    {
        if (foe.skillManager.PopSkill() is { } attack)
            foe.skillManager.ExcuteSkill(attack, hero, hero.Position, SkipPreSkill: true, notChangeColor: true);
        hero.target = foe;
        hero.Look(foe.Position);
    }

    void Ask(Unit hero, EnityController_VorrinStyle controller)
    {
        var others = Scenes.FindAll<BattleObject>().FindAll(one => one.entityOwner != hero);
        othersTimeScale = Time.ChangeTimeScale([.. others], GameTimeManager.Endless, 0);
        // He regains none while he is frozen, and could never pay for the gesture.
        hero.statManager.ChangeMP(StatInfo.BaseMana);
        hero.skillManager.ResetCooltime();
        hero.ChangeState<EntityStateBase>("Idle");

        text_ControlDesc.SetKey(GetControlStringKey());
        objGuideUI.Active = !(IsSkillUse_OnlyButton && controlType == EControl.eChargeSkill);
        controller.SetForceControl(controlType, OnComplete);
        objInputMask.Active = false;
        IsAsking = true;
    }

    void OnComplete() => IsUseControl = true;

    void Finish(EnityController_VorrinStyle controller)
    {
        controller.SetForceControl(EControl.eNone, null);
        objGuideUI.Active = IsAsking = false;
        monsterArea.SetVisible(false);
        EndButtonGuide();
        Time.RemoveTimeScale(playerTimeScale);
        Time.RemoveTimeScale(othersTimeScale);
        Velmora_HUD.Instance?.hudTop.pause.SetVisible(true);
    }

    string GetControlStringKey()
    {
        var hero = GameDataManager.Instance.currentHeroType;
        return controlType switch
        {
            EControl.eSwipe => $"{hero}:스와이프설명",
            EControl.eChargeSkill => "캐릭터가이드:롱탭설명",
            EControl.eDoubleTab when GameInfoManager.Instance.ability.GetDoubleTapSkill(hero) is [var first, ..] =>
                first.LoadAsset<SkillAssetRoot>()?.tooltipStringKey ?? "",
            _ => "",
        };
    }
}
