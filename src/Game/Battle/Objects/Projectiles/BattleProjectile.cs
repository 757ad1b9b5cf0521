namespace Velmora.Battle;

/// <summary>
/// A shot that a step has fired. This file has its life and its clock; its flight and its hits have their own.
/// It has no frame hook: the battle scene steps all of them.
/// </summary>
public sealed partial class BattleProjectile : SpawnedObject
{
    /// <summary>Longer frames are flown in several steps, so that curves are the same at low frame rates.</summary>
    const float LongestStep = 1f / 55;

    /// <summary>The most shots in the air or within a frame. Only shots that spawn themselves get this many.</summary>
    const int MostShots = 1500;

    public static readonly List<BattleProjectile> activeBP = [];

    static readonly PerRun<(int Frame, int Count)> fired = new();

    [Authored] public GroundMark shadow = null!;

    BattleTimeScriptExcuter? timeScriptExcuter;
    Held<FXHandler> fx;
    RepeatTimer resetTimer;
    float accTime, waitingTime, speedMultiplier;
    int steppedFrame;

    public ProjectileInfo projectileInfo { get; private set; } = null!;

    public override BattleObjectType battleObjectType => BattleObjectType.eProjectile;

    public BattleProjectile() => body = new(this);

    protected override void OnCreated() => body.Prepare();

    /// <summary>Fires a shot, which already moves in this frame. Outside a battle there is none.</summary>
    public static BattleProjectile? CreateInstance(
        ProjectileInfo info, in Launch launch, SkillUseData use, float damageChangeRatio)
    {
        if (BattleScene.Instance is not { } scene) return null;
        int inFrame = fired.Value.Frame == Clock.Frame ? fired.Value.Count + 1 : 1;
        fired.Value = (Clock.Frame, inFrame);
        if (Math.Max(inFrame, activeBP.Count) > MostShots)
        {
            use.skillAsset?.ReportRunaway();
            return null;
        }

        var projectile = Lend(scene.template_BattleProjectile, use, damageChangeRatio);
        projectile.CustomStart(info, launch);
        projectile.CustomUpdate();
        return projectile;
    }

    /// <summary>The factor by which a unit's shots fly faster: its parameter "speedMultiplier", or 1.</summary>
    static float SpeedMultiplierOf(Entity user) =>
        user.GetParam("speedMultiplier", out var factor) ? factor.GetNumber() : 1;

    void CustomStart(ProjectileInfo info, in Launch launch)
    {
        var user = skillUseData.activatorEntity;
        projectileInfo = info;
        waitingTime = info.watingTime.value;
        speedMultiplier = SpeedMultiplierOf(user);
        accTime = 0;
        resetTimer = default;
        steppedFrame = -1;

        BeginFlight(launch);
        ShowModel();
        BeginHits();
        if (info.timeScript is { IsEmpty: false } script)
            timeScriptExcuter = BattleTimeScriptExcuter.Start(Placement, skillUseData, script);
        user.AddAlias(info.aliasInfo, this);
    }

    void ShowModel()
    {
        var model = FXHandler.CreateInstance(projectileInfo.model, Placement, skillUseData);
        model?.SetShieldOwner(skillUseData.activatorEntity);
        fx = model?.Hold() ?? default;
        shadow.Enabled = projectileInfo.showShadow;
        shadow.halfWidth = projectileInfo.shadowScale * initialScale;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        activeBP.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        activeBP.Remove(this);
    }

    // ---- its frame ----

    internal static void UpdateAll()
    {
        using var shots = Snapshot.Of(activeBP);
        foreach (var shot in shots.Items) shot.CustomUpdate();
    }

    void CustomUpdate()
    {
        if (HasEnded || steppedFrame == Clock.Frame) return;
        steppedFrame = Clock.Frame;
        if (projectileInfo.destroyOwnerDie && !skillUseData.activatorEntity)
        {
            DestroyProcess(DestoryReason.Interrupt);
            return;
        }

        fx.OrNone()?.SetTimeScale(timeScale);
        float frameTime = objectDeltaTime;
        int steps = Math.Max(1, (int)MathF.Ceiling(frameTime * speedMultiplier / LongestStep));
        for (int i = 0; i < steps && !HasEnded; i++) Step(frameTime / steps);
    }

    void Step(float deltaTime)
    {
        // The last step is cut to the lifetime, so that a shot gets equally far at any frame rate.
        float lifeLeft = Math.Max(0, projectileInfo.lifeTime - accTime);
        bool isLast = deltaTime * speedMultiplier >= lifeLeft - Instant;
        if (isLast && speedMultiplier > 0) deltaTime = lifeLeft / speedMultiplier;
        accTime += deltaTime * speedMultiplier;

        timeScriptExcuter?.UpdateTime(deltaTime);
        if (HasEnded) return;

        int hopsBefore = hops;
        ProjectileMove(deltaTime * speedMultiplier);
        if (resetTimer.Advance(isLast ? deltaTime - Instant : deltaTime, HitResetTime)) ForgetVictims();
        if (hops != hopsBefore) return;

        if (isLast) Finish(DestoryReason.LifeTime);
        else if (projectileInfo.destroyMoveEnd && movement is { moveEnd: true }) Finish(DestoryReason.MoveComplete);
    }

    // ---- its end ----

    /// <summary>Ends the shot, unless it first hits somebody on its way and a chain goes on from there.</summary>
    void Finish(DestoryReason reason)
    {
        if (HitThoseOnItsWay()) DestroyProcess(reason);
    }

    protected override void OnEnding(DestoryReason reason)
    {
        timeScriptExcuter?.ClearScript();
        timeScriptExcuter?.Release();
        timeScriptExcuter = null;
        if (reason != DestoryReason.SceneChanged) PlayEnd();

        movement?.DestoryProcess();
        movement = null;
        EndHits();
        if (fx.OrNone() is { } model) EndModel(model);
    }

    void EndModel(FXHandler model)
    {
        if (model.outlastsShot)
        {
            model.Object.SetParent(BattleScene.Instance?.Object);
            model.LetTrailsRunOut();
        }
        else if (model.IsLoop || model.Object.Parent == Object) model.Stop();
    }

    void PlayEnd()
    {
        FXHandler.CreateInstance(projectileInfo.fxDestroy, Position, projectileInfo.destroyFXScale);
        BattleTimeScriptExcuterBehaviour.CreateInstance(Placement, skillUseData, projectileInfo.onDestoryTimeScript);
        _ExcuteEventTimeScript(EventTimeScript.Event.Destory);
    }

    void _ExcuteEventTimeScript(EventTimeScript.Event timing)
    {
        foreach (var script in projectileInfo.eventTimeScript)
            if (script.timing == timing) script.Play(Placement, skillUseData);
    }
}
