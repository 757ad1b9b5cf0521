using System.Numerics;
using System.Runtime.Intrinsics;

namespace Velmora.Engine;

/// <summary>A corner of an effect. Its colour is premultiplied: opacity 1 paints over what lies behind, 0 only adds light.</summary>
public readonly record struct EffectVertex(Vector3 Position, uint Colour) : IVertex
{
    static readonly VertexPart[] parts = [new(3), VertexPart.Colour];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;

    /// <summary>Four bytes, red first.</summary>
    public static uint Pack(Vector4 colour)
    {
        var bytes = Vector128.ConvertToInt32(Vector128.Clamp(colour.AsVector128(), Vector128<float>.Zero, Vector128<float>.One) * 255f + Vector128.Create(0.5f));
        return (uint)(bytes[0] | bytes[1] << 8 | bytes[2] << 16 | bytes[3] << 24);
    }
}
