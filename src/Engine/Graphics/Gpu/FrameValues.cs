using System.Numerics;

namespace Velmora.Engine;

/// <summary>What all programs of a picture share: the block "Frame" of Shaders/shared.glsl, which says what each value is.</summary>
struct FrameValues
{
    public const uint Slot = 0;

    public Matrix4x4 ToClip, ToSun;
    public Vector4 Sun, Eye, Bright, Dim, Haze, HazeAt;
}
