namespace Velmora.Engine;

/// <summary>The mixer groups that sounds play in, each with a volume.</summary>
public sealed class AudioMixer : DataAsset
{
    /// <summary>The level in dB from which down a group is silent.</summary>
    const float Silence = -80;
    const string Volume = "_Volume";

    /// <summary>The groups. The first one is the master group, which all others depend on.</summary>
    [Authored] public List<AudioGroup> groups = [new()];

    public AudioGroup? Find(ReadOnlySpan<char> group)
    {
        foreach (var one in groups) if (group.SequenceEqual(one.name)) return one;
        return null;
    }

    /// <summary>
    /// Sets a mixer parameter in dB: "Music_Volume" for the group "Music". It comes on top of the authored loudness.
    /// </summary>
    /// <returns>False when there is no such value.</returns>
    public bool Set(string value, float level)
    {
        if (Named(value) is not { } group) return false;
        group.Setting = level;
        return true;
    }

    public float Get(string value) => Named(value)?.Setting ?? Silence;

    AudioGroup? Named(string value) =>
        value.EndsWith(Volume, StringComparison.Ordinal) ? Find(value.AsSpan()[..^Volume.Length]) : null;

    /// <summary>The total gain of a sound in this group, master volume included.</summary>
    internal float Gain(string group)
    {
        float whole = Gain(groups[0]);
        return Find(group) is { } own && own != groups[0] ? whole * Gain(own) : whole;
    }

    static float Gain(AudioGroup group) =>
        group.Setting <= Silence ? 0 : MathF.Pow(10, (group.volume + group.Setting) / 20);
}

[ContentKind]
public sealed class AudioGroup
{
    /// <summary>The name by which sources and settings ask for the group.</summary>
    [Authored] public string name = "Master";

    /// <summary>The loudness of the group in dB: 0 = as recorded, -6 = half.</summary>
    [Authored] public float volume;

    /// <summary>The group's mixer parameter in dB: what players have chosen, or an important sound allows.</summary>
    internal float Setting { get; set; }
}
