namespace Velmora.Battle;

/// <summary>What a stage's world does to a fight on it: its foes' colours, its lamps and its sounds.</summary>
public sealed class StageLook : Component
{
    [Authored] public StageLayout layout = null!;

    /// <summary>The material that foes wear in this world. Bosses keep their own.</summary>
    [Authored] public Material foeMaterial = null!;

    /// <summary>The lights at pieces of scenery, by the pieces' names. With simple lighting there are none.</summary>
    [Authored] public Dictionary<string, SceneObject> lamps = [];

    /// <summary>The path of the music for fights without a boss.</summary>
    [Authored] public string music = "";

    /// <summary>The sound of the hero's steps on this world's ground.</summary>
    [Authored] public AudioInstance? stepSound;

    SceneObject lights = null!;

    public void Dress(Unit unit)
    {
        if (!unit.IsMonster || unit.monsterGrade == Data.MonsterGrade.eBoss) return;
        unit.boneTransform?.Object.Get<ModelRenderer>()?.palette = foeMaterial.texture;
    }

    protected override void OnCreated()
    {
        lights = new("Lights", Object) { Active = false };
        foreach (var piece in layout.Pieces)
            if (lamps.TryGetValue(piece.piece, out var lamp))
                lamp.Copy(lights).Placement.LocalPosition += new Vector3(piece.x, 0, piece.z);
    }

    protected override void OnFrame() => lights.Active = !Velmora_Options.data.lightingOptimization;
}
