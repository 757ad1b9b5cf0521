using System.Numerics;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// Makes the simple form of a figure that battles show, without what is smaller than a pixel
/// there. Edges are drawn together, the least noticeable first, as long as the surface moves
/// by less than <see cref="Tolerance"/>. Colours keep their borders, bones their skin.
/// </summary>
sealed class MeshSimplifier
{
    /// <summary>
    /// How far the surface may move, in world units: by a pixel, since a battle shows 60 to 90 of them a unit.
    /// </summary>
    const float Tolerance = 0.011f;

    /// <summary>How firmly borders between colours stay where they are.</summary>
    const float BorderWeight = 20;

    /// <summary>
    /// The cosine of the largest angle by which a triangle may turn: thin things, such as a bowstring, stay round.
    /// </summary>
    const float SteepestTurn = 0.7f;

    readonly List<ModelVertex> vertices;
    readonly List<int> pointOf = [];             // vertices that fall together are one point
    readonly List<Vector3> places = [];
    readonly List<List<int>> around = [];        // triangles at each point
    readonly List<int> changes = [];             // grows with each change near a point: older plans are outdated
    readonly int[] corners;                      // three vertices for each triangle; −1 when it is gone
    Quadric[] errors = [];

    MeshSimplifier(ModelMesh mesh)
    {
        vertices = [.. mesh.Vertices];
        corners = [.. System.Runtime.InteropServices.MemoryMarshal.Cast<uint, int>(mesh.Indices)];
        var known = new Dictionary<Vector3, int>();
        foreach (var v in vertices)
        {
            if (!known.TryGetValue(v.Position, out int point))
            {
                known[v.Position] = point = places.Count;
                places.Add(v.Position);
                around.Add([]);
                changes.Add(0);
            }
            pointOf.Add(point);
        }
        for (int t = 0; t < corners.Length; t += 3)
        {
            int a = Point(t), b = Point(t + 1), c = Point(t + 2);
            if (a == b || b == c || c == a)
            {
                Remove(t);
                continue;
            }
            around[a].Add(t);
            around[b].Add(t);
            around[c].Add(t);
        }
    }

    public static ModelMesh Simplify(ModelMesh mesh)
    {
        var work = new MeshSimplifier(mesh);
        work.MeasureErrors();
        work.DrawTogether();
        return work.Result();
    }

    void Remove(int triangle) => corners.AsSpan(triangle, 3).Fill(-1);

    int Point(int corner) => pointOf[corners[corner]];

    // ---- what may move ----

    void MeasureErrors()
    {
        errors = new Quadric[places.Count];
        var edges = new Dictionary<(int, int), (int Triangle, float Colour)>();
        for (int t = 0; t < corners.Length; t += 3)
        {
            if (corners[t] < 0) continue;
            var normal = Normal(t);
            var plane = Quadric.Of(normal, places[Point(t)]);
            for (int i = 0; i < 3; i++) errors[Point(t + i)] += plane;
            for (int i = 0; i < 3; i++)
            {
                int a = Point(t + i), b = Point(t + (i + 1) % 3);
                float colour = Colour(corners[t]);
                if (!edges.Remove((b, a), out var other)) edges[(a, b)] = (t, colour);
                else if (other.Colour != colour) HoldBorder(a, b, normal);
            }
        }
        // The edges that are left have a triangle on one side only.
        foreach (var ((a, b), (t, _)) in edges) HoldBorder(a, b, Normal(t));
    }

    void HoldBorder(int a, int b, Vector3 normal)
    {
        var wall = Quadric.Of(Direction(Vector3.Cross(places[b] - places[a], normal)), places[a], BorderWeight);
        errors[a] += wall;
        errors[b] += wall;
    }

    Vector3 Normal(int triangle) =>
        Normal(places[Point(triangle)], places[Point(triangle + 1)], places[Point(triangle + 2)]);

    static Vector3 Normal(Vector3 a, Vector3 b, Vector3 c) => Direction(Vector3.Cross(b - a, c - a));

    /// <summary>The vector at length 1; zero for what has no length, since flat triangles hold nothing.</summary>
    static Vector3 Direction(Vector3 v) => v.LengthSquared() < 1e-16f ? Vector3.Zero : Vector3.Normalize(v);

    /// <summary>The colour of a vertex, as a column of the palette.</summary>
    float Colour(int vertex) => vertices[vertex].InPalette.X;

    /// <summary>The bone of a vertex: the one of its two that it follows more.</summary>
    int Bone(int vertex)
    {
        var bones = vertices[vertex].Bones;
        return (int)(bones.Z >= 0.5f ? bones.X : bones.Y);
    }

    // ---- the work ----

    void DrawTogether()
    {
        var plans = new PriorityQueue<(int From, int To, int Changes), float>();
        for (int p = 0; p < places.Count; p++) Plan(p, plans);
        while (plans.TryDequeue(out var plan, out float error) && error <= Tolerance * Tolerance)
        {
            if (changes[plan.From] + changes[plan.To] != plan.Changes || !Fits(plan.From, plan.To)) continue;
            Move(plan.From, plan.To);
            foreach (int t in around[plan.To])
                for (int i = 0; i < 3; i++)
                    if (Point(t + i) != plan.To) Plan(Point(t + i), plans);
            Plan(plan.To, plans);
        }
    }

    void Plan(int from, PriorityQueue<(int, int, int), float> plans)
    {
        foreach (int t in around[from])
            for (int i = 0; i < 3; i++)
            {
                int to = Point(t + i);
                if (to == from) continue;
                float error = (errors[from] + errors[to]).At(places[to]);
                plans.Enqueue((from, to, changes[from] + changes[to]), error);
            }
    }

    /// <summary>
    /// Whether a point may move to another: no triangle may turn far, no
    /// skin may go over to another bone, and nothing may vanish as a whole.
    /// </summary>
    bool Fits(int from, int to)
    {
        bool remains = false;
        foreach (int t in around[from])
        {
            if (Has(t, to)) continue;
            remains = true;
            var after = Normal(Moved(t), Moved(t + 1), Moved(t + 2));
            if (Vector3.Dot(Normal(t), after) < SteepestTurn) return false;
        }
        return remains && Bone(AnyVertex(from)) == Bone(AnyVertex(to));

        Vector3 Moved(int corner) => places[Point(corner) == from ? to : Point(corner)];
    }

    int AnyVertex(int point)
    {
        int t = around[point][0];
        return corners[Point(t) == point ? t : Point(t + 1) == point ? t + 1 : t + 2];
    }

    bool Has(int triangle, int point) =>
        Point(triangle) == point || Point(triangle + 1) == point || Point(triangle + 2) == point;

    void Move(int from, int to)
    {
        var near = vertices[AnyVertex(to)];
        foreach (int t in around[from])
        {
            if (Has(t, to))
            {
                // The triangle has lost an edge.
                for (int i = 0; i < 3; i++)
                    if (Point(t + i) != from) around[Point(t + i)].Remove(t);
                Remove(t);
                continue;
            }
            for (int i = 0; i < 3; i++)
                if (Point(t + i) == from) corners[t + i] = Counterpart(corners[t + i], to, near);
            around[to].Add(t);
        }
        around[from].Clear();
        errors[to] += errors[from];
        changes[from]++;
        changes[to]++;
    }

    /// <summary>
    /// The vertex at another point that continues the same colour most smoothly; a new one when there is none.
    /// </summary>
    int Counterpart(int vertex, int point, in ModelVertex near)
    {
        int best = -1;
        float likeness = 0.5f;
        foreach (int t in around[point])
            for (int i = 0; i < 3; i++)
            {
                int other = corners[t + i];
                if (pointOf[other] != point || Colour(other) != Colour(vertex)) continue;
                float alike = Vector3.Dot(vertices[other].Normal, vertices[vertex].Normal);
                if (alike > likeness)
                {
                    best = other;
                    likeness = alike;
                }
            }
        if (best >= 0) return best;
        vertices.Add(vertices[vertex] with { Position = near.Position, Outward = near.Outward, Bones = near.Bones });
        pointOf.Add(point);
        return vertices.Count - 1;
    }

    ModelMesh Result()
    {
        var kept = new Dictionary<int, uint>();
        var order = new List<ModelVertex>();
        var indices = new List<uint>();
        foreach (int v in corners)
        {
            if (v < 0) continue;
            if (!kept.TryGetValue(v, out uint index))
            {
                kept[v] = index = (uint)order.Count;
                order.Add(vertices[v]);
            }
            indices.Add(index);
        }
        return new(order.ToArray(), indices.ToArray());
    }
}
