namespace Velmora.Stage;

/// <summary>What the hero sees of an arena, wherever he stands between its near edge and the gate.</summary>
public sealed class ArenaSight(Stage stage)
{
    readonly EntityFlowCamera? camera =
        Assets.Load<SceneObject>(Velmora_SceneManager.BattleMaster)?.Get<Velmora_BattleScene>()?.flowCamera;

    /// <summary>Whether the hero always has one of these foes in sight where they appear.</summary>
    public bool AlwaysHoldsOneOf(IReadOnlyList<PlannedFoe> foes) =>
        camera is null || Way().All(hero => foes.Any(foe => camera.Shows(foe.Position, hero, stage.layout)));

    /// <summary>The places where the hero may stand, a unit apart.</summary>
    IEnumerable<Vector3> Way()
    {
        float edge = stage.layout.PlaySize.Y / 2;
        for (float z = -edge; z <= edge; z++) yield return new(0, 0, z);
    }
}
