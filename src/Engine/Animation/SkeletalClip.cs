namespace Velmora.Engine;

/// <summary>A movement of a skeleton: one key for each bone in every thirtieth of a second.</summary>
public sealed class SkeletalClip(string name, float length, bool loops, int bones, BoneKey[] keys, IReadOnlyDictionary<string, float[]> marks)
{
    public const int Rate = 30;

    public string Name => name;
    public float Length => length;
    public bool Loops => loops;
    public int Bones => bones;

    /// <summary>All bones of the first moment, then all of the next one.</summary>
    public ReadOnlySpan<BoneKey> Keys => keys;

    /// <summary>Moments that the animator named, in seconds: "hit", "cancel", "steps", "shake" …</summary>
    public IReadOnlyDictionary<string, float[]> Marks => marks;

    /// <summary>The first moment of that name, or the given one.</summary>
    public float Mark(string mark, float otherwise = 0) => marks.TryGetValue(mark, out var times) ? times[0] : otherwise;
}
