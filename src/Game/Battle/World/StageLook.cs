namespace Velmora.Battle;

/// <summary>What a stage's world does to a fight on it: its foes' colours, its lamps and its sounds.</summary>
public sealed class StageLook : Component
{
    [Authored] public StageLayout layout = null!;

    /// <summary>What foes wear here. Bosses keep their own.</summary>
    [Authored] public Material foeMaterial = null!;

    /// <summary>The light that stands at each piece of that name, unless the player wants simple lighting.</summary>
    [Authored] public Dictionary<string, SceneObject> lamps = [];

    /// <summary>Path of the music of its fights without a boss.</summary>
    [Authored] public string music = "";

    /// <summary>How the hero's steps sound on its ground.</summary>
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
