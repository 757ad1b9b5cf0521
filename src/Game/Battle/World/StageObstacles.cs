/*
 * Builds its colliders once, on creation, as objects below its own. The layout's play size gives a
 * trigger area and a wider ground; each solid piece with a box gives an obstacle.
 */
namespace Velmora.Battle;

/// <summary>Turns a stage's plan into colliders: the move area, the ground and the obstacles.</summary>
public sealed class StageObstacles : Component
{
    const float WallHeight = 4;

    /// <summary>The plan that says what stands where in the stage.</summary>
    [Authored] public StageLayout layout = null!;

    protected override void OnCreated()
    {
        var size = layout.PlaySize;
        AddBox(Object, "Collision", "Default", Vector3.Zero, new(size.X, 1, size.Y)).isTrigger = true;
        // Height 1 around a middle at -0.5 puts the top at 0.
        AddBox(Object, "Ground", "Ground", new(0, -0.5f, 0), new(4 * size.X, 1, 4 * size.Y));

        var walls = new SceneObject("Walls", Object);
        foreach (var piece in layout.Pieces) AddObstacle(walls, piece);
    }

    static void AddObstacle(SceneObject walls, StagePiece piece)
    {
        // A piece without a layer, or without exactly four box numbers, gets no collider.
        if (piece is not { solid: { } layer, box: [var x, var z, var width, var depth] }) return;
        var turn = Angles.FromYaw(piece.yaw);
        // The box's offset turns with its piece: after a half turn, x = 1 lands at piece.x - 1.
        var middle = new Vector3(piece.x, WallHeight / 2, piece.z) + Vector3.Transform(new(x, 0, z), turn);
        AddBox(walls, piece.piece, layer, middle, new(width, WallHeight, depth)).Placement.LocalRotation = turn;
    }

    static BoxCollider AddBox(SceneObject parent, string name, string layer, Vector3 middle, Vector3 size)
    {
        var holder = new SceneObject(name, parent) { Layer = Layers.Number(layer) };
        holder.Placement.LocalPosition = middle;
        var box = holder.Add<BoxCollider>();
        box.Size = size;
        return box;
    }
}
