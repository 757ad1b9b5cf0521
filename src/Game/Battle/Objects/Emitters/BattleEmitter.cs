/*
 * Runs the picks and their scripts on one clock, accTime. CreateInstance borrows an emitter from
 * the template, places it and makes the first pick at once. From then on OnFrame moves it, plays
 * the running scripts on, starts the picks that have come due and ends it at lifeTime. The
 * unfinished scripts wait in listTimeExcuteScript until they are done or OnEnding releases them. A
 * script step may end the emitter, so HasEnded has to be checked after scripts have played.
 */
using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>Picks targets and runs a script for each. Scripts of earlier picks go on beside the new ones.</summary>
public sealed class BattleEmitter : SpawnedObject
{
    static readonly BattleEmitter template = BareTemplate<BattleEmitter>("BattleEmitter");

    readonly List<BattleTimeScriptExcuter> listTimeExcuteScript = new(SkillUseData.UsualTargets);
    readonly List<TargetData> listTarget = new(SkillUseData.UsualTargets);

    EmitterInfo emitterInfo = null!;
    RelativeTransform relTransform = null!;
    Held<Placement> generator;
    float accTime;
    int picks;

    public override BattleObjectType battleObjectType => BattleObjectType.eEmitter;

    public static BattleEmitter CreateInstance(
        EmitterInfo info, Placement generator, RelativeTransform place, SkillUseData use, float damageChangeRatio)
    {
        var emitter = Lend(template, use, damageChangeRatio);
        emitter.StartEmitter(info, generator, place);
        return emitter;
    }

    void StartEmitter(EmitterInfo info, Placement spawner, RelativeTransform place)
    {
        emitterInfo = info;
        relTransform = place;
        generator = spawner.Hold();
        accTime = 0;
        picks = 0;
        place.Calc(Placement, spawner, skillUseData);
        Placement.LocalScale = Vector3.One;
        // Must come before the first pick, since PickTargets may leave out whoever is in
        // skillUseData.hits.
        skillUseData.SplitHits(keepVictims: !info.UseOwnDamageList);
        _ExcuteTimeScript();
    }

    /// <summary>Picks and steps keep to their own times, so there are equally many at any frame rate.</summary>
    protected override void OnFrame()
    {
        if (emitterInfo.updateTransform) _UpdateTranformToParent();

        float from = accTime;
        // The clock stops at lifeTime: at 1.99 of 2 seconds, a frame of 0.03 moves the scripts on
        // by only 0.01. They move before new picks start, because those make up their own time.
        accTime = Math.Min(emitterInfo.lifeTime, from + objectDeltaTime);
        AdvanceRuns(0, accTime - from);
        while (!HasEnded && IsPickDue) _ExcuteTimeScript();
        if (accTime >= emitterInfo.lifeTime) DestroyProcess(DestoryReason.LifeTime);
    }

    float NextPickTime => picks * emitterInfo.resetTime;

    /// <summary>
    /// A pick due just as the emitter ends is left out: resetTime 0.5 and lifeTime 2 give picks at
    /// 0, 0.5, 1 and 1.5. With resetTime 0 the next pick time stays 0, and without the first test
    /// the loop in OnFrame could go on for ever.
    /// </summary>
    bool IsPickDue =>
        emitterInfo.resetTime > 0 && NextPickTime <= accTime && NextPickTime < emitterInfo.lifeTime - Instant;

    void _UpdateTranformToParent()
    {
        if ((generator.OrNone() ?? StandInForGenerator) is not { } spawner) return;
        relTransform.Calc(Placement, spawner, skillUseData);
        Placement.LocalScale = spawner.LocalScale;
    }

    /// <summary>
    /// What the emitter follows when its short-lived spawner has ended: the user, if its pivot is the user or a target.
    /// </summary>
    Placement? StandInForGenerator =>
        relTransform.pivot is RelativeTransform.PivotType.Parent or RelativeTransform.PivotType.ParentGround
            ? null
            : skillUseData.activatorEntity.OrNone()?.Placement;

    // ---- picking ----

    void _ExcuteTimeScript()
    {
        // Read before picks goes up, while NextPickTime is still this pick's own time: with
        // resetTime 0.5 and the clock at 0.52, the new scripts are 0.02 late.
        float lateBy = accTime - NextPickTime;
        picks++;
        PickTargets();
        skillUseData.overrideTargets.Clear();
        skillUseData.overrideTargets.AddRange(listTarget);
        if (listTarget.Count == 0) return;

        if (emitterInfo.LookEmitterTarget) skillUseData.activatorEntity.OrNone()?.Look(MiddleOfTargets());
        if (emitterInfo.timeScript is not { } script) return;

        int firstNew = listTimeExcuteScript.Count;
        foreach (var target in listTarget)
        {
            using var narrowed = skillUseData.BorrowFor(target);
            listTimeExcuteScript.Add(BattleTimeScriptExcuter.Start(Placement, narrowed, script));
        }
        // Waits until the loop is over, because a step that ends the emitter clears listTarget,
        // which must not change while foreach reads it. Earlier scripts have had their time in
        // OnFrame, hence firstNew.
        AdvanceRuns(firstNew, lateBy);
    }

    void PickTargets()
    {
        var user = skillUseData.activatorEntity;
        var search = emitterInfo.targetInfo;
        bool isNamed = search.alias != "" || search.buffMark != "";
        listTarget.Clear();
        if (!isNamed && !emitterInfo.buildTargetList)
        {
            listTarget.AddRange(skillUseData.targets);
            return;
        }

        using var except = new Scratch<Entity>();
        if (emitterInfo.ExceptDamagedEntity && skillUseData.hits is { } hits) except.List.AddRange(hits);
        if (emitterInfo.ExceptAggroEntity && !isNamed && user.target is { } fought) except.List.Add(fought);
        search.Search(user, Position, listTarget, except.List, search.buffMark);
    }

    /// <summary>
    /// Needs at least one target to divide by; _ExcuteTimeScript returns before this call when the
    /// list is empty.
    /// </summary>
    Vector3 MiddleOfTargets()
    {
        var sum = Vector3.Zero;
        foreach (ref var target in CollectionsMarshal.AsSpan(listTarget)) sum += target.GetPosition();
        return sum / listTarget.Count;
    }

    // ---- the runs ----

    /// <summary>Moves the scripts on, from this index. A step may end the emitter, which empties the list.</summary>
    void AdvanceRuns(int first, float deltaTime)
    {
        for (int i = first; i < listTimeExcuteScript.Count; i++)
        {
            var run = listTimeExcuteScript[i];
            run.PlayTo(run.time + deltaTime);
            // When the step has ended the emitter, OnEnding has already released this run, so it
            // must not be released again.
            if (HasEnded || !run.isDone) continue;
            run.Release();
            listTimeExcuteScript.RemoveAt(i--);
        }
    }

    protected override void OnEnding(DestoryReason reason)
    {
        foreach (var run in listTimeExcuteScript) run.Release();
        listTimeExcuteScript.Clear();
        listTarget.Clear();
    }
}
