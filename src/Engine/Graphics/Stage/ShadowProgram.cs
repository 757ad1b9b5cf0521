using System.Numerics;

namespace Velmora.Engine;

/// <summary>The shader that darkens the painted stage where the shadow map says so.</summary>
sealed class ShadowProgram
{
    readonly ShaderProgram program = ShaderFile.Load("stage");
    readonly int corner, toSun;

    public ShadowProgram()
    {
        (corner, toSun) = (program.Find("corner"), program.Find("toSun"));
        program.Set(program.Find("depths"), 0);
        program.Set(program.Find("shadowMap"), 1);
    }

    /// <param name="from">The pixel of the painting that stands in the lower left of the screen.</param>
    /// <param name="toMap">The matrix from the screen to the shadow map.</param>
    public void Use(Vector2 from, in Matrix4x4 toMap)
    {
        program.Set(corner, from);
        program.Set(toSun, toMap);
    }
}
