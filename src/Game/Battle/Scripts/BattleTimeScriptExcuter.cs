namespace Velmora.Battle;

/// <summary>
/// Plays one script for one skill use: keeps its clock and fires each step whose time has come.
/// Executors are pooled. Whoever starts one advances it, and ends with <see cref="Release"/>.
/// </summary>
public sealed class BattleTimeScriptExcuter
{
    /// <summary>
    /// How deep scripts may nest that spawn objects that run scripts. Only content that refers to itself gets deeper.
    /// </summary>
    const int LastGeneration = 14;

    /// <summary>
    /// How deep scripts may nest once a skill has run away or there are this many objects: content that spawns several
    /// of itself floods the battle long before the last generation.
    /// </summary>
    const int LastGenerationInFlood = 3, FloodOfObjects = 2000;

    static readonly TimeScriptList nothing = new();

    /// <summary>The script's own copy of the skill use.</summary>
    public readonly SkillUseData skillUseData = new();

    /// <summary>The effects that stop when the script is cleared.</summary>
    readonly List<Held<FXHandler>> effects = new(capacity: 16);

    readonly WaitingIndicators indicators = new();

    TimeScriptList timeScript = nothing;
    List<TimeScriptBase> steps = [];
    int cursor, skipFrame;
    float lookUntil;
    bool isFiring, isCleared, isReleased;

    /// <summary>The object that runs the script: its steps place their objects relative to this.</summary>
    public Placement transform { get; private set; } = null!;

    public float time { get; private set; }

    /// <summary>How the user turns toward its aim; set by a step that makes it look there.</summary>
    public TargetLookInfo? lookTargetInfo { get; private set; }

    public bool isDone => cursor >= steps.Count;

    /// <summary>The user should keep turning toward its aim.</summary>
    public bool updateLookTarget
    {
        get
        {
            if (isDone) return false;
            if (timeScript.lookTarget.Count > 0) return time < lookUntil;
            return steps[cursor].updateLookTarget || (cursor == 0 && skillUseData.skill is { updateLookTarget: true });
        }
    }

    /// <summary>
    /// Starts a script on this object. Its first steps wait until it is advanced, since they may end whoever holds it.
    /// </summary>
    public static BattleTimeScriptExcuter Start(Placement anchor, SkillUseData use, TimeScriptList script)
    {
        var executor = Reusable<BattleTimeScriptExcuter>.Take();
        executor.Begin(anchor, use, script);
        return executor;
    }

    void Begin(Placement anchor, SkillUseData use, TimeScriptList script)
    {
        skillUseData.CopyFrom(use);
        bool isFlooded = use.skillAsset is { HasRunAway: true } || BattleObject.activeObject.Count > FloodOfObjects;
        if (++skillUseData.generation > (isFlooded ? LastGenerationInFlood : LastGeneration))
        {
            use.skillAsset?.ReportRunaway();
            script = nothing;
        }

        transform = anchor;
        timeScript = script;
        steps = script.GetAllScripts();
        time = 0;
        cursor = 0;
        skipFrame = -1;
        lookTargetInfo = null;
        lookUntil = 0;
        isCleared = isReleased = false;
        indicators.Spawn(steps, use.activatorEntity);
    }

    /// <summary>Lets time pass for the script. While none does, as in a hit stop, it does not even begin.</summary>
    public void UpdateTime(float deltaTime)
    {
        if (deltaTime > 0) PlayTo(time + deltaTime);
    }

    /// <summary>Puts the script's clock to that very time, and fires what is due: at 0 the first steps.</summary>
    public void PlayTo(float seconds)
    {
        if (skipFrame == Clock.Frame || isFiring) return;
        time = seconds;

        isFiring = true;
        try { FireDueSteps(); }
        finally { isFiring = false; }
        indicators.Update(this, cursor);

        // One of the steps may have ended the skill, or its unit.
        if (isCleared) ClearScript();
        if (isReleased) Release();
    }

    void FireDueSteps()
    {
        while (!isDone && steps[cursor].time <= time + BattleObject.Instant)
        {
            if (steps[cursor++].Fire(this)) continue;
            skipFrame = Clock.Frame;
            return;
        }
    }

    // ---- for the steps ----

    public void StopWithScript(FXHandler effect) => effects.Add(effect.Hold());

    public void LookAtAim(TargetLookInfo how, float seconds)
    {
        lookTargetInfo = how;
        lookUntil = time + seconds;
    }

    // ---- the end ----

    /// <summary>
    /// Removes its warnings and stops the effects that its steps have started. Spawned objects live on.
    /// </summary>
    public void ClearScript()
    {
        isCleared = true;
        indicators.RemoveAll();
        foreach (var effect in effects) effect.OrNone()?.Stop();
        effects.Clear();
    }

    /// <summary>
    /// Returns the executor to its pool. Its warnings go, its effects play on, and it must not be used afterwards.
    /// </summary>
    public void Release()
    {
        isReleased = true;
        indicators.RemoveAll();
        if (isFiring) return;
        effects.Clear();
        skillUseData.ForgetHits();
        Reusable<BattleTimeScriptExcuter>.Return(this);
    }
}
