using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The invisible walls round a move area, with a short passage behind the gate.</summary>
public static class StageFence
{
    const float Height = 4, PassageDepth = 7;

    /// <summary>Builds the walls below the map's "Walls".</summary>
    /// <returns>The wall that shuts the passage.</returns>
    public static SceneObject Build(SceneObject map)
    {
        var area = BattleMap.FindMoveArea(map)?.Bounds ?? throw new InvalidDataException($"{map} has no move area");
        var parent = map.FindChildByName("Walls") ?? map;
        float width = area.Size.X;
        float depth = area.Size.Z;
        float side = width / 2 + 0.8f, edge = depth / 2;
        float flank = 0.3f * width + 0.5f, flankWidth = 0.3f * width + 2;

        Wall("Right", side, 0, 1, depth + 2);
        Wall("Left", -side, 0, 1, depth + 2);
        Wall("TopLeft", -flank, edge + 3.5f, flankWidth, PassageDepth);
        Wall("TopRight", flank, edge + 3.5f, flankWidth, PassageDepth);
        Wall("TopCenter", 0, edge + 6.5f, flankWidth, PassageDepth);
        Wall("Bottom", 0, -edge - 0.5f, width + 2, 1);

        // Shots fly on to the side walls, but a charge must bounce where feet have to stop.
        Wall("RightVerge", width / 2 + 0.5f, 0, 1, depth).Layer = Layers.Number("Water");
        Wall("LeftVerge", -width / 2 - 0.5f, 0, 1, depth).Layer = Layers.Number("Water");
        return Wall("Top", 0, edge + 0.5f, width + 2, 1);

        SceneObject Wall(string name, float x, float z, float sizeX, float sizeZ)
        {
            var wall = CreateStageBound(name, area.Centre + new Vector3(x, 0, z), new(sizeX, Height, sizeZ));
            wall.SetParent(parent);
            return wall;
        }
    }

    static SceneObject CreateStageBound(string name, Vector3 position, Vector3 scale)
    {
        var wall = new SceneObject(name) { Layer = Layers.Number("Wall") };
        wall.Placement.Position = position;
        wall.Placement.LocalScale = scale;
        wall.Add<BoxCollider>().Size = Vector3.One;
        return wall;
    }
}
