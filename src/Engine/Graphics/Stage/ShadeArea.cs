using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A coarse grid of the screen cells that figures' shadows may reach. Shading only these saves much time in software.
/// </summary>
sealed class ShadeArea
{
    const int Columns = 18, Rows = 32;

    readonly DynamicMesh<ScreenCorner> mesh = new();
    readonly bool[] shaded = new bool[Columns * Rows];

    public void Clear() => Array.Clear(shaded);

    /// <summary>Marks the cells of a bounding sphere and of its shadow down to the ground.</summary>
    public void Cover(in CameraView view, Vector3 centre, float radius, Vector3 towardSun)
    {
        var foot = centre - towardSun * Math.Max(0, centre.Y / towardSun.Y);
        var a = view.Project(centre);
        var b = view.Project(foot);
        var margin = view.Project(radius);
        var grid = new Vector2(Columns, Rows);
        var low = Vector2.Clamp((Vector2.Min(a, b) - margin) * grid, Vector2.Zero, grid);
        var high = Vector2.Clamp((Vector2.Max(a, b) + margin) * grid, Vector2.Zero, grid);
        for (int y = (int)low.Y; y < high.Y; y++)
            shaded.AsSpan(y * Columns + (int)low.X, (int)MathF.Ceiling(high.X) - (int)low.X).Fill(true);
    }

    /// <summary>Draws one rectangle for each run of cells.</summary>
    public void Draw()
    {
        mesh.Clear();
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Columns; x++)
            {
                int from = x;
                while (x < Columns && shaded[y * Columns + x]) x++;
                if (x > from) AddCells(from, x, y);
            }
        mesh.Upload();
        mesh.Draw();
    }

    void AddCells(int from, int to, int row)
    {
        static ScreenCorner Corner(int x, int y) => new(new(2f * x / Columns - 1, 2f * y / Rows - 1));
        mesh.AddQuad(Corner(from, row), Corner(to, row), Corner(to, row + 1), Corner(from, row + 1));
    }
}
