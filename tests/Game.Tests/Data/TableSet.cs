using System.Text.Json;
using System.Text.Json.Nodes;
using Velmora.Account;

namespace Velmora.Data.Tests;

/// <summary>
/// All game tables with only the rows that a test needs, seen by its thread alone. Time stands still until the test
/// moves it, and errors are kept.
/// </summary>
sealed class TableSet : IDisposable
{
    readonly Dictionary<string, JsonObject> files = [];
    readonly IDisposable context;

    public GameInfoManager Tables { get; }
    public List<string> Errors { get; } = [];
    public DateTime Now { get; set; } = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);

    public TableSet()
    {
        Log.Written += Keep;
        Tables = new() { ReadFile = TextOf };
        context = new ThreadContext { Clock = () => Now, Tables = Tables }.Enter();
    }

    string TextOf(string path) =>
        files.TryGetValue(Path.GetFileNameWithoutExtension(path), out var rows) ? $$"""{"DataBody":{{rows}}}""" : "{}";

    /// <summary>Adds rows to a table. One without an ID is numbered.</summary>
    public TableSet With(string table, params IEnumerable<object> rows)
    {
        var body = files.TryGetValue(table, out var known) ? known : files[table] = [];
        foreach (var row in rows)
        {
            var fields = JsonSerializer.SerializeToNode(row)!.AsObject();
            fields["ID"] ??= body.Count + 1;
            body.Add(fields["ID"]!.ToString(), fields);
        }
        return this;
    }

    /// <summary>A row of "rewardsub" that always gives one of an item.</summary>
    public static object SurePart(int reward, int item) =>
        new { RewardID = reward, Give_ItemID = item, Drop_Rate = 1, Amount_Cash_Min = 1, Amount_Cash_Max = 1 };

    /// <summary>Loads the tables. There is always a main dungeon.</summary>
    public TableSet Load()
    {
        if (!files.ContainsKey("SpecialDungeonDef")) With("SpecialDungeonDef", new { DungeonType = "WORLD" });
        Tables.LoadAll();
        return this;
    }

    void Keep(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) Errors.Add(entry.Message);
    }

    public void Dispose()
    {
        Log.Written -= Keep;
        context.Dispose();
    }
}

static class Draws
{
    /// <summary>How many numbers a stream has given since it was made from its seed.</summary>
    public static int Taken(this ZManagedRandom stream)
    {
        const int Any = int.MaxValue - 1;
        var again = new ZManagedRandom(stream.seed);
        int next = stream.Range(0, Any), taken = 0;
        while (again.Range(0, Any) != next) taken++;
        return taken;
    }
}
