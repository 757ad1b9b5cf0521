/*
 * Checks that rows keep their values on the way through the store, through text and into a
 * client's copy, and that the log of a run tells how it ended. Record types are found by
 * reflection, so a new one joins the first two tests without being named here. Those tests share
 * Fill, which makes column values from a salt; two salts on one row show that the second write
 * really replaced the first. The later tests load tables first and hold them in a TableSet until
 * they end.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using Dapper;

namespace Velmora.Data.Tests;

public class RecordTests
{
    const BindingFlags OwnStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <summary>
    /// A type is taken for a record if it declares a public static CreateString itself;
    /// DeclaredOnly leaves out a type that merely inherits one.
    /// </summary>
    internal static IEnumerable<Type> Records =>
        typeof(DB_Item).Assembly.GetTypes().Where(type => type.GetProperty("CreateString", OwnStatic) is not null);

    public static TheoryData<Type> Stored => [.. Records];
    public static TheoryData<Type> Changing => [.. Records.Where(type => type.GetInterface("IRecord`1") is not null)];

    [Theory]
    [MemberData(nameof(Stored))]
    public void Rows_survive_store_and_text(Type type)
    {
        using var temp = new TempStore();
        using var connection = temp.Store.GetConnection(0);
        var row = Activator.CreateInstance(type)!;

        // Inserted with some values, then merged with others: there is still one row.
        foreach (int salt in new[] { 1, 50 })
        {
            Fill(row, salt);
            TempStore.Merge(connection, row);
            // Single fails if the second merge adds a row instead of finding the first by its key,
            // which Fill leaves alone.
            var read = Assert.Single(connection.Query(type, $"select * from {TableRows.TableOf(type)}"));
            var text = Json.Write(read);
            Assert.Equal(Json.Write(row), text);
            Assert.Equal(text, Json.Write(Json.Read(text, type)));
        }
    }

    // Columns that a client has no use for, or that never change.
    static readonly string[] notCopied = ["AccountUID", "accountUID", "key", "ItemCountCash", "PlayCount"];

    [Theory]
    [MemberData(nameof(Changing))]
    public void The_client_takes_over_every_column_that_changes(Type type)
    {
        var known = Activator.CreateInstance(type)!;
        var changed = Activator.CreateInstance(type)!;
        Fill(changed, 50);
        type.GetMethod("CopyFrom", [type])!.Invoke(known, [changed]);
        // A column is forgotten if it still differs after the copy. Its name ends up in the
        // failure message, so either CopyFrom takes it over or it is listed in notCopied.
        var forgotten =
            from column in DatabasePropertyCache.GetSelectPropertyList(type)
            where !notCopied.Contains(column.Name) && !Equals(column.GetValue(known), column.GetValue(changed))
            select column.Name;
        Assert.Empty(forgotten);
    }

    /// <summary>
    /// The last second of a month plus a few ticks changes visibly if a time zone shift or a loss
    /// of fractions creeps in.
    /// </summary>
    static readonly DateTime monthsEnd = new(2026, 1, 31, 23, 59, 59, DateTimeKind.Utc);

    /// <summary>Gives every column a value of its own, and each yes or no its opposite; keys stay.</summary>
    internal static void Fill(object row, int salt)
    {
        var type = row.GetType();
        // A column that only the first list holds is filled in the round with salt 1 and keeps
        // that value through the second.
        var columns = salt == 1
            ? DatabasePropertyCache.GetAllPropertyList(type)
            : DatabasePropertyCache.GetSelectPropertyList(type);
        foreach (var column in columns.Except(DatabasePropertyCache.GetKeys(type)))
        {
            // Raised before use: with salt 50 the first column gets 51 and the next 52, so two
            // swapped columns are noticed. Enums stay within 1 to 3, as 51 % 3 + 1 is 1 and 53 % 3
            // + 1 is 3.
            salt++;
            column.SetValue(row, column.PropertyType switch
            {
                var t when t == typeof(string) => $"값 '{salt}' \"\\n",
                var t when t == typeof(bool) => !(bool)column.GetValue(row)!,
                var t when t == typeof(DateTime) => monthsEnd.AddTicks(salt),
                var t when t == typeof(long) => long.MaxValue - salt,
                var t when t == typeof(float) => 0.1f + salt,
                var t when t == typeof(byte[]) => new byte[] { 0, 255, (byte)salt },
                { IsEnum: true } t => Enum.ToObject(t, salt % 3 + 1),
                var t => Convert.ChangeType(salt, t),
            });
        }
    }

    // The log of a run at its seventh stage. Only runs that one hero plays alone name him.
    [Theory]
    [InlineData(DungeonType.WORLD, false, EGameEndReason.Win, "WORLD", 7, 102)]
    [InlineData(DungeonType.WORLD, false, EGameEndReason.Lose, "WORLD", 6, 102)]
    [InlineData(DungeonType.WORLD, true, EGameEndReason.Leave, "INFINITE_BOSS", 6, 102)]
    [InlineData(DungeonType.ELITE, true, EGameEndReason.Win, "ELITE", 7, 102)]
    [InlineData(DungeonType.SURVIVAL, false, EGameEndReason.Win, "SURVIVAL", 7, 0)]
    public void A_run_is_logged_as_it_ended(
        DungeonType dungeon, bool isEndless, EGameEndReason reason, string name, int cleared, int hero)
    {
        using var tables = new TableSet().Load();
        var run = new StagePlayData
        {
            stage = 7, startData = { DungeonType = dungeon, bossInfiniteBattle = isEndless },
            historyData = { uidChar = 5, playTime = 60.9f }, stageData = { playTime = 1 },
        };
        // Stage 7 counts as cleared after a win; a loss or leaving gives 6. With
        // bossInfiniteBattle set, WORLD is logged as INFINITE_BOSS, while ELITE keeps its name.
        var log = new LdGamePlayLog().Build(new() { AccountUID = 1001 }, new() { HeroType = 102 }, run, reason);
        Assert.Equal(name, log.DungeonType);
        Assert.Equal(cleared, log.ClearStage);
        Assert.Equal((int)reason, log.GameResult);
        Assert.Equal(61, log.GamePlayTime);
        Assert.Equal(hero, log.HeroType);
        Assert.Equal(hero == 0 ? 0 : 5, log.CharacterUID);
    }

    [Fact]
    public void Text_has_what_travels_and_keeps_what_it_does_not_mention()
    {
        using var tables = new TableSet().Load();
        var hero = new DB_Character { HeroType = 101, lstActiveSkill = [new() { SkillID = 5 }] };
        var written = JsonNode.Parse(Json.Write(hero))!.AsObject();
        Assert.All(["HeroType", "lstActiveSkill"], field => Assert.Contains(field, written));
        Assert.All(["characterType", "IsMaxLevel", "unitInfo"], field => Assert.DoesNotContain(field, written));

        // A null list must come back empty, the misspelt herotype must not overwrite 100, and
        // unitInfo must do no harm. ClearMissionID is not mentioned and so keeps its -1.
        const string Odd = """{"lstWorldClear": null, "HeroType": 100, "herotype": 7, "unitInfo": {}}""";
        var read = Json.Read<DB_Character>(Odd)!;
        Assert.Equal(100, read.HeroType);
        Assert.Equal(-1, read.ClearMissionID);
        Assert.Empty(read.lstWorldClear);

        var run = new StagePlayData { stageStartData = { randomDropBoss = new(42) } };
        // This draw moves the stream on before it is written, yet the one read back starts like a
        // fresh stream of seed 42: the seed travels, the position does not.
        run.stageStartData.randomDropBoss.Range(0, 9);
        var stream = Json.Read<StagePlayData>(Json.Write(run))!.stageStartData.randomDropBoss!;
        Assert.Equal(new ZManagedRandom(42).Range(0, 999), stream.Range(0, 999));
    }
}
