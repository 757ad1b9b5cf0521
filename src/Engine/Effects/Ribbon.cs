using System.Numerics;

namespace Velmora.Engine;

/// <summary>A band along a row of points, in the three layers of all effects. It faces the viewer.</summary>
static class Ribbon
{
    /// <summary>How wide each layer is.</summary>
    static readonly float[] widths = [1, 0.62f, 0.28f];

    /// <summary>What a point of the band looks like: half its width, and its opacity.</summary>
    public readonly record struct Joint(Vector3 Place, float HalfWidth, float Opacity);

    public static void Draw(EffectBatch batch, ReadOnlySpan<Joint> joints, in LayerColours colours)
    {
        if (joints.Length < 2) return;
        for (int layer = 0; layer < LayerColours.Count; layer++)
        {
            var to = batch.Triangles.AddVertices(joints.Length * 2, out uint first);
            for (int i = 0; i < joints.Length; i++)
            {
                var joint = joints[i];
                var side = Side(batch, joints[Math.Max(0, i - 1)].Place, joints[Math.Min(joints.Length - 1, i + 1)].Place) * (joint.HalfWidth * widths[layer]);
                uint colour = EffectVertex.Pack(colours[layer] * joint.Opacity);
                (to[i * 2], to[i * 2 + 1]) = (new(joint.Place - side, colour, default), new(joint.Place + side, colour, default));
            }
            var index = batch.Triangles.AddIndices((joints.Length - 1) * 6);
            for (int i = 0; i < joints.Length - 1; i++)
            {
                uint at = first + (uint)i * 2;
                var six = index.Slice(i * 6, 6);
                (six[0], six[1], six[2], six[3], six[4], six[5]) = (at, at + 1, at + 3, at, at + 3, at + 2);
            }
        }
    }

    /// <summary>One unit across the way, as seen in the picture.</summary>
    static Vector3 Side(EffectBatch batch, Vector3 from, Vector3 to)
    {
        var way = batch.InPicture(to - from);
        float length = way.Length();
        return length < 1e-6f ? batch.Right : (batch.Right * way.Y - batch.Up * way.X) / length;
    }
}
