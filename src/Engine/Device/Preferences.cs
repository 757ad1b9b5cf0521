/*
 * Keeps the preferences in one dictionary, which the first use fills from a JSON file. Setting and
 * deleting alter only the dictionary and mark it as changed; Flush writes it back whole.
 * Folders.EndRun calls Flush while the old folder still counts, then Forget, so that the next use
 * reads from the new folder.
 */
using System.Text.Json;

namespace Velmora.Engine;

/// <summary>
/// Small things to remember from run to run: texts and whole numbers by key. Reading is cheap enough for every frame.
/// </summary>
public static class Preferences
{
    static Dictionary<string, object>? values;
    static bool changed;

    static Dictionary<string, object> Values => values ??= Read();
    static string Store => Path.Combine(Folders.Persistent, "preferences.json");

    /// <summary>
    /// A value of the other kind counts as absent: after Set("a", 5), this returns otherwise,
    /// though Has("a") is true.
    /// </summary>
    public static string GetText(string key, string otherwise = "") =>
        Values.TryGetValue(key, out var value) && value is string text ? text : otherwise;
    public static int GetNumber(string key, int otherwise = 0) =>
        Values.TryGetValue(key, out var value) && value is int number ? number : otherwise;
    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Set(string key, string text) => Put(key, text);
    public static void Set(string key, int number) => Put(key, number);

    public static void Delete(string key) => changed |= Values.Remove(key);

    static void Put(string key, object value)
    {
        // Equals compares the boxed contents; == would compare references and mark every repeated
        // number as a change.
        if (Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        Values[key] = value;
        changed = true;
    }

    /// <summary>Writes what has changed. It also happens at the end of a run.</summary>
    public static void Flush()
    {
        if (!changed) return;
        try
        {
            SafeFile.Write(Store, JsonSerializer.Serialize(values));
            // Stays set when the write throws, so the next Flush tries again.
            changed = false;
        }
        catch (Exception e) when (e.IsFileError())
        {
            Log.Error($"Preferences can't be written to {Store}: {e.Message}");
        }
    }

    internal static void Forget()
    {
        values = null;
        changed = false;
    }

    static Dictionary<string, object> Read()
    {
        var read = new Dictionary<string, object>();
        if (!File.Exists(Store)) return read;
        try
        {
            using var text = JsonDocument.Parse(SafeFile.Read(Store));
            foreach (var entry in text.RootElement.EnumerateObject())
                read[entry.Name] = entry.Value.ValueKind == JsonValueKind.Number
                    ? entry.Value.GetInt32()
                    : entry.Value.GetString() ?? "";
        }
        catch (Exception e) when (e.IsFileError()
            || e is JsonException or InvalidOperationException or FormatException)
        {
            Log.Warn($"{Store} is broken and counts as empty: {e.Message}");
            // One unfit entry, such as 1.5 or true, drops those read before it too.
            read.Clear();
        }
        return read;
    }
}
