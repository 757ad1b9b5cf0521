/*
 * Parses the JSON notes beside a model into a dictionary by clip name, which SkeletonReader
 * consults for each animation; without a file it is empty, and clips without an entry get None.
 */
using System.Text.Json;

namespace Velmora.ContentBuilder;

/// <summary>
/// What animators note down about a clip: whether it loops, and named moments such as "hit" or "steps", in seconds.
/// </summary>
sealed record ClipNotes(bool Loops, IReadOnlyDictionary<string, float[]> Marks)
{
    public static readonly ClipNotes None = new(false, new Dictionary<string, float[]>());

    public static Dictionary<string, ClipNotes> Read(byte[]? file)
    {
        if (file is null) return [];
        using var text = JsonDocument.Parse(file);
        return text.RootElement.EnumerateObject().ToDictionary(clip => clip.Name, clip => Read(clip.Value));
    }

    static ClipNotes Read(JsonElement clip)
    {
        var marks = new Dictionary<string, float[]>();
        // A lone number becomes an array of one, so "hit": 0.4 gives [0.4]. The boolean "loop"
        // matches neither kind and so stays out of the marks.
        foreach (var note in clip.EnumerateObject())
            if (note.Value.ValueKind is JsonValueKind.Number) marks[note.Name] = [note.Value.GetSingle()];
            else if (note.Value.ValueKind is JsonValueKind.Array) marks[note.Name] = ReadMoments(note.Value);
        return new(clip.TryGetProperty("loop", out var loops) && loops.GetBoolean(), marks);
    }

    static float[] ReadMoments(JsonElement moments) => [.. moments.EnumerateArray().Select(time => time.GetSingle())];
}
