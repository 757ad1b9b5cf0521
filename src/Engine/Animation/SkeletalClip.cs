namespace Velmora.Engine;

/// <summary>A skeletal animation, baked to one key for each bone in every thirtieth of a second.</summary>
/// <param name="keys">All bones of the first frame, then all of the next one.</param>
public sealed class SkeletalClip(
    string name, float length, bool loops,
    int bones, ReadOnlyMemory<BoneKey> keys, IReadOnlyDictionary<string, float[]> marks)
{
    /// <summary>How many frames of a clip make a second.</summary>
    public const int Rate = 30;

    public string Name => name;
    public float Length => length;
    public bool Loops => loops;
    public ReadOnlySpan<BoneKey> Keys => keys.Span;

    /// <summary>The marks of the clip, with their times in seconds: "hit", "cancel", "steps", "shake" …</summary>
    public IReadOnlyDictionary<string, float[]> Marks => marks;

    /// <summary>The first time of that mark, or the given one when the clip has none.</summary>
    public float Mark(string mark, float otherwise = 0) =>
        marks.TryGetValue(mark, out var times) ? times[0] : otherwise;

    /// <summary>All bones at a time, 0 to <see cref="Length"/>.</summary>
    public void Sample(float time, Span<BoneKey> into)
    {
        var (first, second, part) = Around(time);
        var a = Keys.Slice(first, bones);
        var b = Keys.Slice(second, bones);
        for (int i = 0; i < bones; i++) into[i] = BoneKey.Between(a[i], b[i], part);
    }

    /// <summary>One bone at a time.</summary>
    public BoneKey Sample(float time, int bone)
    {
        var (first, second, part) = Around(time);
        return BoneKey.Between(Keys[first + bone], Keys[second + bone], part);
    }

    /// <summary>The key indices of the frames before and after a time, and how far it is between them.</summary>
    (int First, int Second, float Part) Around(float time)
    {
        int last = keys.Length / bones - 1;
        float at = Math.Clamp(time * Rate, 0, last);
        int moment = Math.Min((int)at, Math.Max(0, last - 1));
        return (moment * bones, Math.Min(moment + 1, last) * bones, at - moment);
    }
}
