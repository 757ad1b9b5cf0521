namespace Velmora.Engine;

/// <summary>Writes the fields that an animator's property clips move. Each field is looked up once.</summary>
sealed class FieldWriter(SceneObject root)
{
    readonly List<HeldField> held = [];
    readonly Dictionary<PropertyClip, HeldField?[]> known = [];

    /// <summary>Changes from one clip to another; fields that only the old one animated are restored.</summary>
    /// <param name="flows">Tracks start from the fields' present values.</param>
    public void Change(PropertyClip? from, PropertyClip? to, bool flows)
    {
        if (to is not null)
        {
            var fields = FieldsOf(to);
            for (int i = 0; i < fields.Length; i++) fields[i]?.Begin(to, to.Tracks[i], flows);
        }
        if (from is null || from == to) return;
        foreach (var field in FieldsOf(from)) if (field?.Writer == from) field.Release();
    }

    public void Write(PropertyClip clip, float time)
    {
        var fields = FieldsOf(clip);
        for (int i = 0; i < fields.Length; i++) fields[i]?.Write(clip.Tracks[i], time);
    }

    public void ReleaseAll()
    {
        foreach (var field in held) field.Release();
    }

    HeldField?[] FieldsOf(PropertyClip clip)
    {
        if (!known.TryGetValue(clip, out var fields)) known[clip] = fields = clip.Tracks.Select(FieldOf).ToArray();
        return fields;
    }

    HeldField? FieldOf(FieldTrack track)
    {
        if (held.Find(f => f.On == track.On && f.Field == track.Field) is { } same) return same;
        if (HeldField.Find(root, track) is not { } found) return null;
        held.Add(found);
        return found;
    }
}
