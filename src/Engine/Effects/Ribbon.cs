using System.Numerics;

namespace Velmora.Engine;

/// <summary>Bands along a row of points.</summary>
static class Ribbon
{
    /// <summary>A point of the way that a band follows.</summary>
    /// <param name="Part">How far along the band the point is, 0 to 1.</param>
    /// <param name="Opacity">The opacity of the band at this point.</param>
    public record struct Joint(Vector3 Place, float HalfWidth, float Part, float Opacity)
    {
        /// <summary>The way from the middle of the band to its right edge.</summary>
        public Vector3 Side;
    }

    /// <summary>Turns the band toward the viewer.</summary>
    public static void FaceViewer(EffectBatch batch, Span<Joint> joints)
    {
        for (int i = 0; i < joints.Length; i++)
        {
            var way = batch.InPicture(Way(joints, i));
            float length = way.Length();
            var side = length < 1e-6f ? batch.Right : (batch.Right * way.Y - batch.Up * way.X) / length;
            joints[i].Side = side * joints[i].HalfWidth;
        }
    }

    /// <summary>Lays the band on the ground.</summary>
    public static void LieFlat(Span<Joint> joints)
    {
        for (int i = 0; i < joints.Length; i++)
        {
            var way = Way(joints, i);
            var side = new Vector3(way.Z, 0, -way.X);
            joints[i].Side = side == Vector3.Zero ? side : Vector3.Normalize(side) * joints[i].HalfWidth;
        }
    }

    static Vector3 Way(ReadOnlySpan<Joint> joints, int i) =>
        joints[Math.Min(joints.Length - 1, i + 1)].Place - joints[Math.Max(0, i - 1)].Place;

    /// <summary>A strip of the band, between two lines along it: −1 is its left edge, 1 the right one.</summary>
    /// <param name="start">The premultiplied colour at the band's beginning.</param>
    public static void Draw(
        EffectBatch batch, ReadOnlySpan<Joint> joints, float left, float right, Vector4 start, Vector4 end)
    {
        if (joints.Length < 2) return;
        var to = batch.Triangles.AddVertices(joints.Length * 2, out uint first);
        for (int i = 0; i < joints.Length; i++)
        {
            var joint = joints[i];
            Colour colour = Vector4.Lerp(start, end, joint.Part) * joint.Opacity;
            uint packed = colour.Packed;
            to[i * 2] = new(joint.Place + joint.Side * left, packed, default);
            to[i * 2 + 1] = new(joint.Place + joint.Side * right, packed, default);
        }
        var index = batch.Triangles.AddIndices((joints.Length - 1) * 6);
        for (int i = 0; i < joints.Length - 1; i++)
        {
            uint at = first + (uint)i * 2;
            var six = index.Slice(i * 6, 6);
            six[0] = at;
            six[1] = at + 1;
            six[2] = at + 3;
            six[3] = at;
            six[4] = at + 3;
            six[5] = at + 2;
        }
    }
}
