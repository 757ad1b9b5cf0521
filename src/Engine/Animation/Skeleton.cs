using System.Numerics;

namespace Velmora.Engine;

/// <summary>The bones of a figure, parents before children. All rest without rotation, each at its joint.</summary>
public sealed class Skeleton(string[] names, int[] parents, Vector3[] joints)
{
    public int Count => names.Length;
    public IReadOnlyList<string> Names => names;

    /// <summary>The parent of each bone; −1 for the root.</summary>
    public ReadOnlySpan<int> Parents => parents;

    /// <summary>Where each bone rests, in model space.</summary>
    public ReadOnlySpan<Vector3> Joints => joints;

    public BoneKey AtRest(int bone)
    {
        var parentJoint = parents[bone] < 0 ? Vector3.Zero : joints[parents[bone]];
        return new(joints[bone] - parentJoint, Quaternion.Identity, Vector3.One);
    }

    /// <summary>The number of a bone; −1 when there is none of that name.</summary>
    public int Find(string name) => Array.IndexOf(names, name);
}
