using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A band through given points, as for aiming: strong edges and a lighter area between them. Points can be added while
/// it is drawn.
/// </summary>
public sealed class Line : EffectRenderer
{
    /// <summary>The curve of a corner takes at most this part of the way to the next point.</summary>
    const float Roundest = 0.5f;

    /// <summary>In world units.</summary>
    [Authored] public float width = 0.2f;

    [Authored] public Colour startColour = Colour.White;
    [Authored] public Colour endColour = Colour.White;

    /// <summary>Opacity between the edges, as a part of theirs.</summary>
    [Authored] public float fill = 0.3f;

    /// <summary>Width of each edge, in world units.</summary>
    [Authored] public float edge = 0.06f;

    /// <summary>Points that round off each corner; 0 = sharp.</summary>
    [Authored] public int cornerPoints;

    /// <summary>Lies on the ground; else it faces the viewer.</summary>
    [Authored] public bool flat = true;

    /// <summary>Points are places in the world instead of relative to the object.</summary>
    [Authored] public bool worldSpace;

    /// <summary>Change them at will.</summary>
    [Authored] public List<Vector3> points = [];

    protected internal override void Write(EffectBatch batch)
    {
        if (points.Count < 2) return;
        Span<Ribbon.Joint> joints = stackalloc Ribbon.Joint[points.Count * (Math.Clamp(cornerPoints, 0, 8) + 1)];
        joints = joints[..Round(joints)];
        if (flat) Ribbon.LieFlat(joints);
        else Ribbon.FaceViewer(batch, joints);

        float inner = 1 - Math.Min(1, 2 * edge / width);
        var (start, end) = (Premultiplied(startColour), Premultiplied(endColour));
        Ribbon.Draw(batch, joints, -inner, inner, start * fill, end * fill);
        Ribbon.Draw(batch, joints, -1, -inner, start, end);
        Ribbon.Draw(batch, joints, inner, 1, start, end);
    }

    /// <summary>All points in the world, corners replaced by short curves. Returns their number.</summary>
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

    /// <summary>Where the curve of a corner begins.</summary>
    Vector3 Toward(Vector3 corner, Vector3 next) =>
        corner + (next - corner) * Math.Min(Roundest, width / Math.Max(Vector3.Distance(corner, next), 1e-4f));

    Vector3 World(Vector3 point) => worldSpace ? point : Placement.PointToWorld(point);

    static Vector4 Premultiplied(Colour c) => new(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
}
