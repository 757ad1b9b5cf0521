using System.Numerics;

namespace Velmora.Engine;

/// <summary>A vertex of a graphic's mesh, measured from its pivot.</summary>
/// <param name="Texture">The place in the texture, 0 to 1 from the upper left.</param>
/// <param name="Paint">How colour and texture are combined, see <see cref="Velmora.Engine.Paint"/>.</param>
public record struct Corner(Vector2 Position, Colour Colour, Vector2 Texture, Vector2 Paint = default)
{
    public readonly Corner Toward(in Corner other, float part) => new(
        Vector2.Lerp(Position, other.Position, part),
        Vector4.Lerp(Colour, other.Colour, part),
        Vector2.Lerp(Texture, other.Texture, part),
        Paint);
}
