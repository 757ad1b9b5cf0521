using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// Takes the door out of the painted scenery, and shows a movable copy in its place, for an animation to sink.
/// </summary>
public sealed class GateDoor : Component
{
    const string Piece = "gate_door";

    [Authored] public ModelRenderer model = null!;

    /// <summary>How the camera shakes while the door moves.</summary>
    [Authored] public ShakeBase rumble = new();

    protected override void OnStarted()
    {
        if (BattleMap.instance?.Object.GetBelow<StageScenery>() is not { } scenery) return;
        if (scenery.layout?.Pieces.FirstOrDefault(one => one.piece == Piece) is not { } door) return;

        scenery.Show(Piece, false);
        Position = new(door.x, 0, door.z);
        Placement.Rotation = Angles.FromYaw(door.yaw);
        model.model = scenery.pieces;
        model.skin = Piece;
        model.material = scenery.material;
        model.Object.Active = true;
        CameraShake.SetValues(rumble.force, rumble.duration);
    }
}
