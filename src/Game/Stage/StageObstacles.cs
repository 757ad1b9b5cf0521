/*
 * Builds the stage's colliders once at start, as child objects of this one. Box makes them all:
 * the solid pieces, four border walls and a trigger over the play area, which then bounds the
 * navigation scan.
 */
namespace Velmora.Stage;

/// <summary>Turns a stage's plan into ground: its obstacles, walls all round, and the ways between them.</summary>
public sealed class StageObstacles : Component
{
    /// <summary>How high the colliders reach.</summary>
    const float Height = 4, WallWidth = 2;

    /// <summary>The plan of what stands where.</summary>
    [Authored] public StageLayout? layout;

    protected override void OnStarted()
    {
        if (layout is null) return;
        // A piece without a layer, or whose box hasn't exactly four numbers, gets no collider.
        foreach (var piece in layout.Pieces)
            if (piece.solid is { } layer && piece.box is [var x, var z, var width, var depth])
                Box(piece.piece, layer, new Vector3(x, 0, z), new(width, Height, depth), piece);

        // Half a wall's width further out puts the inner faces on the play area's edge: at width
        // 20 the middle is 11, and the wall spans 10 to 12.
        var half = layout.PlaySize / 2 + new Vector2(WallWidth / 2);
        Wall(new(half.X, 0, 0), new(WallWidth, Height, 4 * half.Y));
        Wall(new(-half.X, 0, 0), new(WallWidth, Height, 4 * half.Y));
        Wall(new(0, 0, half.Y), new(4 * half.X, Height, WallWidth));
        Wall(new(0, 0, -half.Y), new(4 * half.X, Height, WallWidth));

        var area = Box("MoveArea", "Default", default, new(layout.PlaySize.X, Height, layout.PlaySize.Y));
        area.isTrigger = true;
        // The scan comes last, since it needs the obstacles in place.
        Navigation.Scan(area, Layers.Mask("Wall", "Water"));
    }

    void Wall(Vector3 middle, Vector3 size) => Box("Border", "Wall", middle, size);

    BoxCollider Box(string name, string layer, Vector3 middle, Vector3 size, StagePiece? piece = null)
    {
        var o = new SceneObject(name, Object) { Layer = Layers.Number(layer) };
        if (piece is not null)
        {
            o.Placement.LocalPosition = new(piece.x, 0, piece.z);
            o.Placement.LocalRotation = Angles.FromYaw(piece.yaw);
            // A piece's box is offset in the piece's own turned space, so the object must stand at
            // the piece before this converts the middle; other callers pass world positions.
            middle = o.Placement.PointToWorld(middle);
        }
        o.Placement.Position = middle;
        var box = o.Add<BoxCollider>();
        box.Size = size;
        return box;
    }
}
