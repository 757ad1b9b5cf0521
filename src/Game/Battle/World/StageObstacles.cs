namespace Velmora.Battle;

/// <summary>Turns a stage's plan into colliders: the move area, the ground, obstacles, and walls all round.</summary>
public sealed class StageObstacles : Component
{
    const float WallHeight = 4, WallWidth = 2;

    /// <summary>The plan of what stands where.</summary>
    [Authored] public StageLayout layout = null!;

    protected override void OnCreated()
    {
        var size = layout.PlaySize;
        AddBox(Object, "Collision", "Default", Vector3.Zero, new(size.X, 1, size.Y)).isTrigger = true;
        AddBox(Object, "Ground", "Ground", new(0, -0.5f, 0), new(4 * size.X, 1, 4 * size.Y));

        var walls = new SceneObject("Walls", Object);
        foreach (var piece in layout.Pieces) AddObstacle(walls, piece);

        var half = (size + new Vector2(WallWidth)) / 2;
        AddBorder(walls, "Right", new(half.X, 0), new(WallWidth, 4 * half.Y));
        AddBorder(walls, "Left", new(-half.X, 0), new(WallWidth, 4 * half.Y));
        AddBorder(walls, "Top", new(0, half.Y), new(4 * half.X, WallWidth));
        AddBorder(walls, "Bottom", new(0, -half.Y), new(4 * half.X, WallWidth));
    }

    static void AddObstacle(SceneObject walls, StagePiece piece)
    {
        if (piece is not { solid: { } layer, box: [var x, var z, var width, var depth] }) return;
        var turn = Angles.FromYaw(piece.yaw);
        var middle = new Vector3(piece.x, WallHeight / 2, piece.z) + Vector3.Transform(new(x, 0, z), turn);
        AddBox(walls, piece.piece, layer, middle, new(width, WallHeight, depth)).Placement.LocalRotation = turn;
    }

    static void AddBorder(SceneObject walls, string name, Vector2 middle, Vector2 size) =>
        AddBox(walls, name, "Wall", new(middle.X, WallHeight / 2, middle.Y), new(size.X, WallHeight, size.Y));

    static BoxCollider AddBox(SceneObject parent, string name, string layer, Vector3 middle, Vector3 size)
    {
        var holder = new SceneObject(name, parent) { Layer = Layers.Number(layer) };
        holder.Placement.LocalPosition = middle;
        var box = holder.Add<BoxCollider>();
        box.Size = size;
        return box;
    }
}
