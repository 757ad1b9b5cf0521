using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A band through given points, as for aiming: strong edges and a lighter area between them. Points can be added while
/// it is drawn.
/// </summary>
public sealed class Line : EffectRenderer
{
    /// <summary>The part of the way to the next point that the curve of a corner takes at most.</summary>
    const float Roundest = 0.5f;

    /// <summary>Units that the line is wide.</summary>
    [Authored] public float width = 0.2f;

    [Authored] public Colour startColour = Colour.White;
    [Authored] public Colour endColour = Colour.White;

    /// <summary>The opacity of the area between the edges, as a factor of theirs.</summary>
    [Authored] public float fill = 0.3f;

    /// <summary>Units that each edge is wide.</summary>
    [Authored] public float edge = 0.06f;

    /// <summary>How many points round off each corner; 0 = corners are sharp.</summary>
    [Authored] public int cornerPoints;

    /// <summary>The line lies on the ground. If not, it faces the viewer.</summary>
    [Authored] public bool flat = true;

    /// <summary>The points are places in the world. If not, they are relative to the object.</summary>
    [Authored] public bool worldSpace;

    /// <summary>The points that the line joins. Code may change them at any time.</summary>
    [Authored] public List<Vector3> points = [];

    protected internal override void Write(EffectBatch batch)
    {
        if (points.Count < 2) return;
        Span<Ribbon.Joint> joints = stackalloc Ribbon.Joint[points.Count * (Math.Clamp(cornerPoints, 0, 8) + 1)];
        joints = joints[..Round(joints)];
        if (flat) Ribbon.LieFlat(joints);
        else Ribbon.FaceViewer(batch, joints);

        float inner = 1 - Math.Min(1, 2 * edge / width);
        var start = Premultiplied(startColour);
        var end = Premultiplied(endColour);
        Ribbon.Draw(batch, joints, -inner, inner, start * fill, end * fill);
        Ribbon.Draw(batch, joints, -1, -inner, start, end);
        Ribbon.Draw(batch, joints, inner, 1, start, end);
    }

    /// <summary>Finds all points in the world, with corners replaced by short curves. Returns their number.</summary>
    int Round(Span<Ribbon.Joint> joints)
    {
        int n = 0, last = points.Count - 1;
        for (int i = 0; i <= last; i++)
        {
            var corner = World(points[i]);
            float along = (float)i / last;
            if (i == 0 || i == last || cornerPoints <= 0) { joints[n++] = new(corner, width / 2, along, 1); continue; }
            Vector3 before = Toward(corner, World(points[i - 1])), after = Toward(corner, World(points[i + 1]));
            int steps = Math.Clamp(cornerPoints, 1, 8);
            for (int k = 0; k <= steps; k++)
            {
                float t = (float)k / steps;
                var onCurve = Vector3.Lerp(Vector3.Lerp(before, corner, t), Vector3.Lerp(corner, after, t), t);
                joints[n++] = new(onCurve, width / 2, along, 1);
            }
        }
        return n;
    }

    /// <summary>The point on the way to the next one where the curve of a corner begins.</summary>
    Vector3 Toward(Vector3 corner, Vector3 next) =>
        corner + (next - corner) * Math.Min(Roundest, width / Math.Max(Vector3.Distance(corner, next), 1e-4f));

    Vector3 World(Vector3 point) => worldSpace ? point : Placement.PointToWorld(point);

    static Vector4 Premultiplied(Colour c) => new(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
}
