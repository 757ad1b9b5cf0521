using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The uniforms that all shaders share: the block "Frame" in Shaders/shared.glsl, which explains each value.
/// </summary>
struct FrameValues
{
    public const uint Slot = 0;

    public Matrix4x4 ToClip, ToSun;
    public Vector4 Sun, Eye, Bright, Dim, Haze, HazeAt;
}
