using System.Numerics;

namespace Velmora.Engine;

/// <summary>The figure's bones: for skinning, and for the objects attached to them.</summary>
public sealed partial class Animator
{
    /// <summary>
    /// Our bone names by humanoid bone number. A joint that our figures lack maps to its parent, or to nothing.
    /// </summary>
    static readonly string[] humanBones =
    [
        "hips", "leg_l", "leg_r", "shin_l", "shin_r", "", "", "chest", "chest", "", "head",
        "", "", "arm_l", "arm_r", "fore_l", "fore_r", "hand_l", "hand_r",
    ];

    readonly List<BoneFollower> followers = [];
    Skeleton? skeleton;
    FigurePose? pose;
    int posed = -1, moved;

    public Skeleton? Skeleton => skeleton ??= Figure?.Skeleton;

    /// <summary>The model may be another one than before.</summary>
    void TakeSkeleton()
    {
        skeleton = Figure?.Skeleton;
        pose = null;
    }

    /// <summary>The skinning matrices, one for each bone, in model space. Empty without a figure.</summary>
    public ReadOnlySpan<Matrix4x4> SkinBones()
    {
        if (Skeleton is null) return default;
        pose ??= new(Skeleton);
        if (posed != moved) pose.Update(layers);
        posed = moved;
        return pose.Skin;
    }

    public bool IsHumanoid =>
        Skeleton is { } s && s.Find("hand_l") >= 0 && s.Find("leg_l") >= 0 && s.Find("head") >= 0;

    /// <summary>An attachment point that follows the bone; null when the figure has no such bone.</summary>
    public Placement? Bone(string name)
    {
        if (Skeleton is not { } s || s.Find(name) < 0) return null;
        foreach (var child in Object)
            if (child.Get<BoneFollower>() is { } known && known.bone == name) return known.Placement;
        var made = SceneObject.NewTemplate(name);
        made.Add<BoneFollower>().bone = name;
        made.SetParent(Object, keepWorldPlace: false);
        return made.Placement;
    }

    /// <summary>An attachment point at a human bone that is known by its number, 0 to 54.</summary>
    public Placement? HumanBone(int number) =>
        IsHumanoid && (uint)number < (uint)humanBones.Length ? Bone(humanBones[number]) : null;

    /// <summary>
    /// Where a bone is in the running state, relative to the animator's object. Cross-fades are only drawn and
    /// don't count here.
    /// </summary>
    internal (Vector3 Place, Quaternion Turn) BonePlace(int bone)
    {
        var skeleton = Skeleton!;
        var place = Vector3.Zero;
        var turn = Quaternion.Identity;
        if (Deciding() is not { } layer) return (skeleton.Joints[bone], turn);
        for (; bone >= 0; bone = skeleton.Parents[bone])
        {
            var key = layer.State!.Movement!.Sample(layer.ClipTime, bone);
            place = key.Place + Vector3.Transform(place * key.Size, key.Turn);
            turn = key.Turn * turn;
        }
        return (place, turn);
    }

    /// <summary>
    /// The layer that decides where bones are: the last one with a
    /// weight of at least 0.5, else the first with a skeletal clip.
    /// </summary>
    LayerRun? Deciding()
    {
        LayerRun? decides = null;
        foreach (var layer in layers)
            if (layer.State?.Movement is not null && (decides is null || layer.Weight >= 0.5f)) decides = layer;
        return decides;
    }

    /// <summary>The nearest animator at or above an object whose skeleton fits; a unit may have several.</summary>
    internal static Animator? Above<T>(SceneObject from, T wanted, Func<Skeleton, T, bool> fits)
    {
        for (var o = from; o is not null; o = o.Parent)
            foreach (var c in o.Components)
                if (c is Animator { Skeleton: { } bones } found && fits(bones, wanted)) return found;
        return null;
    }

    internal void Join(BoneFollower follower) => followers.Add(follower);
    internal void Leave(BoneFollower follower) => followers.Remove(follower);

    void Moved()
    {
        moved++;
        foreach (var follower in followers) follower.Follow();
    }
}
