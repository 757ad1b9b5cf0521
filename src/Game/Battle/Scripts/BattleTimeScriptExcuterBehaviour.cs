namespace Velmora.Battle;

/// <summary>Runs a script that must outlive whoever started it, such as the blast where a shot ends.</summary>
public sealed class BattleTimeScriptExcuterBehaviour : SpawnedObject
{
    static readonly BattleTimeScriptExcuterBehaviour template =
        BareTemplate<BattleTimeScriptExcuterBehaviour>("destoryTimeScript");

    BattleTimeScriptExcuter excuter = null!;

    public override BattleObjectType battleObjectType => BattleObjectType.eTimeScriptBehaviour;

    /// <summary>
    /// Runs the script where the source stands, and fires the steps at time 0 at once. An empty script needs no runner.
    /// </summary>
    public static void CreateInstance(Placement source, SkillUseData use, TimeScriptList? script)
    {
        if (script is null || script.IsEmpty) return;
        var runner = Lend(template, use);
        runner.Placement.Place(source.Position, source.Rotation);
        runner.Placement.LocalScale = source.LocalScale;
        runner.excuter = BattleTimeScriptExcuter.Start(runner.Placement, use, script);
        runner.excuter.UpdateTime(Clock.PhysicsStep);
    }

    protected override void OnPhysics()
    {
        excuter.UpdateTime(Clock.PhysicsStep);
        if (!HasEnded && excuter.isDone) DestroyProcess(DestoryReason.LifeTime);
    }

    protected override void OnEnding(DestoryReason reason)
    {
        if (reason == DestoryReason.SceneChanged) excuter.ClearScript();
        excuter.Release();
    }
}
