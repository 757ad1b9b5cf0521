using System.Numerics;

namespace Velmora.Engine;

/// <summary>A corner of a graphic's triangles, measured from its pivot.</summary>
/// <param name="Paint">What the shader makes of it, see <see cref="Velmora.Engine.Paint"/>.</param>
public record struct Corner(Vector2 Position, Colour Colour, Vector2 Texture, Vector2 Paint = default);
