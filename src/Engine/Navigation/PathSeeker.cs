using System.Numerics;

namespace Velmora.Engine;

/// <summary>Lets its unit find ways around walls. Units without one walk straight.</summary>
public sealed class PathSeeker : Component
{
    readonly List<Vector3> corners = new(32);

    /// <summary>
    /// The corners of a path, both ends included; null when there is none. The list is valid until the next call.
    /// </summary>
    public List<Vector3>? Find(Vector3 from, Vector3 to) => Navigation.FindPath(from, to, corners) ? corners : null;
}
