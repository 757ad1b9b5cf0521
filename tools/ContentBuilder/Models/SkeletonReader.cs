/*
 * Numbers a skin's joints and turns its animations into evenly spaced keys for each bone. The
 * constructor fixes the bone order that the skeleton, its parent indices and the keys of clips
 * share, so ReadClips relies on it. Each clip is first filled with the rest pose, then its
 * channels overwrite what they animate. Places and turns pass through GlbReader.ToGame on the way.
 */
using System.Numerics;
using SharpGLTF.Schema2;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Brings the bones of a file into order, parents first, and samples its clips for them.</summary>
sealed class SkeletonReader
{
    readonly List<Node> joints;

    public Skeleton Skeleton { get; }

    public SkeletonReader(Skin skin)
    {
        joints = [.. Enumerable.Range(0, skin.JointsCount).Select(i => skin.GetJoint(i).Joint)];
        // A joint whose parent is not in the skin gets −1, which marks a root and passes the check
        // below.
        var parents = joints.Select(j => joints.IndexOf(j.VisualParent!)).ToArray();
        for (int i = 0; i < parents.Length; i++)
            if (parents[i] >= i)
                throw new InvalidDataException($"bone {joints[i].Name} stands before the bone above it");
        var places = joints.Select(joint => GlbReader.ToGame(joint.WorldMatrix.Translation));
        Skeleton = new([.. joints.Select(joint => joint.Name)], parents, [.. places]);
    }

    public Dictionary<string, SkeletalClip> ReadClips(
        IEnumerable<Animation> animations, Dictionary<string, ClipNotes> notes) =>
        animations.ToDictionary(a => a.Name, a => Read(a, notes.GetValueOrDefault(a.Name, ClipNotes.None)));

    SkeletalClip Read(Animation animation, ClipNotes notes)
    {
        // The extra moment is for time 0: a clip of half a second at a rate of 30 would get 16
        // moments.
        int moments = (int)MathF.Round(animation.Duration * SkeletalClip.Rate) + 1;
        var keys = new BoneKey[moments * joints.Count];
        for (int bone = 0; bone < joints.Count; bone++)
        {
            var rest = AtRest(joints[bone]);
            for (int m = 0; m < moments; m++) KeyOf(bone, m) = rest;
        }

        foreach (var channel in animation.Channels)
        {
            int bone = joints.IndexOf(channel.TargetNode);
            if (bone < 0) continue;
            if (channel.GetTranslationSampler() is { } places)
                Sample(places, Vector3.Lerp, (m, place) => KeyOf(bone, m).Place = GlbReader.ToGame(place), moments);
            if (channel.GetRotationSampler() is { } turns)
                Sample(turns, Quaternion.Slerp, (m, turn) => KeyOf(bone, m).Turn = GlbReader.ToGame(turn), moments);
            // Sizes need no conversion, since mirroring x leaves a scale along the axes as it is.
            if (channel.GetScaleSampler() is { } sizes)
                Sample(sizes, Vector3.Lerp, (m, size) => KeyOf(bone, m).Size = size, moments);
        }
        return new(animation.Name, animation.Duration, notes.Loops, joints.Count, keys, notes.Marks);

        // All bones of one moment lie together: with 20 bones, bone 3 at moment 2 is key 43.
        ref BoneKey KeyOf(int bone, int moment) => ref keys[moment * joints.Count + bone];
    }

    static BoneKey AtRest(Node joint)
    {
        var rest = joint.LocalTransform.GetDecomposed();
        return new(GlbReader.ToGame(rest.Translation), GlbReader.ToGame(rest.Rotation), rest.Scale);
    }

    static void Sample<T>(IAnimationSampler<T> curve, Func<T, T, float, T> between, Action<int, T> put, int moments)
    {
        var keys = curve.GetLinearKeys().ToArray();
        bool steps = curve.InterpolationMode == AnimationInterpolationMode.STEP;
        for (int m = 0, next = 0; m < moments; m++)
        {
            // Here next only moves forward, to the first key later than this time; the small
            // margin lets a key count as reached despite rounding.
            float time = (float)m / SkeletalClip.Rate;
            while (next < keys.Length && keys[next].Key <= time + 1e-4f) next++;
            // Before the first key and from the last one on, the nearest end is held.
            if (next == 0 || next == keys.Length)
            {
                put(m, keys[next == 0 ? 0 : ^1].Value);
                continue;
            }
            var a = keys[next - 1];
            var b = keys[next];
            put(m, steps ? a.Value : between(a.Value, b.Value, (time - a.Key) / (b.Key - a.Key)));
        }
    }
}
