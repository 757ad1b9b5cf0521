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
        var parents = joints.Select(j => joints.IndexOf(j.VisualParent!)).ToArray();
        for (int i = 0; i < parents.Length; i++)
            if (parents[i] >= i) throw new InvalidDataException($"bone {joints[i].Name} stands before the bone above it");
        Skeleton = new([.. joints.Select(j => j.Name)], parents, [.. joints.Select(j => GlbReader.ToGame(j.WorldMatrix.Translation))]);
    }

    public Dictionary<string, SkeletalClip> ReadClips(IEnumerable<Animation> animations, Dictionary<string, ClipNotes> notes) =>
        animations.ToDictionary(a => a.Name, a => Read(a, notes.GetValueOrDefault(a.Name, ClipNotes.None)));

    SkeletalClip Read(Animation animation, ClipNotes notes)
    {
        int moments = (int)MathF.Round(animation.Duration * SkeletalClip.Rate) + 1;
        var keys = new BoneKey[moments * joints.Count];
        for (int bone = 0; bone < joints.Count; bone++)
        {
            var rest = joints[bone].LocalTransform.GetDecomposed();
            for (int m = 0; m < moments; m++) keys[m * joints.Count + bone] = new(GlbReader.ToGame(rest.Translation), GlbReader.ToGame(rest.Rotation), rest.Scale);
        }
        foreach (var channel in animation.Channels)
        {
            int bone = joints.IndexOf(channel.TargetNode);
            if (bone < 0) continue;
            if (channel.GetTranslationSampler() is { } places) Sample(places, Vector3.Lerp, (m, v) => keys[m * joints.Count + bone].Place = GlbReader.ToGame(v), moments);
            if (channel.GetRotationSampler() is { } turns) Sample(turns, Quaternion.Slerp, (m, v) => keys[m * joints.Count + bone].Turn = GlbReader.ToGame(v), moments);
            if (channel.GetScaleSampler() is { } sizes) Sample(sizes, Vector3.Lerp, (m, v) => keys[m * joints.Count + bone].Size = v, moments);
        }
        return new(animation.Name, animation.Duration, notes.Loops, joints.Count, keys, notes.Marks);
    }

    static void Sample<T>(IAnimationSampler<T> curve, Func<T, T, float, T> between, Action<int, T> put, int moments)
    {
        var keys = curve.GetLinearKeys().ToArray();
        bool steps = curve.InterpolationMode == AnimationInterpolationMode.STEP;
        for (int m = 0, next = 0; m < moments; m++)
        {
            float time = (float)m / SkeletalClip.Rate;
            while (next < keys.Length && keys[next].Key <= time + 1e-4f) next++;
            if (next == 0 || next == keys.Length) { put(m, keys[next == 0 ? 0 : ^1].Value); continue; }
            var (a, b) = (keys[next - 1], keys[next]);
            put(m, steps ? a.Value : between(a.Value, b.Value, (time - a.Key) / (b.Key - a.Key)));
        }
    }
}
