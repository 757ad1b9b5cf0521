/*
 * Checks that the arena check finds mistakes in arenas written as text. Text puts two waves and
 * any extra settings into an arena, WrittenContent makes it available under the name It.jsonc, and
 * Check returns what is wrong. Each case names one mistake and, where it can be pinned down, the
 * line that must be reported.
 */
using Velmora.Battle.Tests;

namespace Velmora.Play.Tests;

public class ArenaCheckTests
{
    /// <summary>
    /// Both this and BossCamera end in a comma, because Text puts them in front of "waves" within
    /// the same object.
    /// </summary>
    const string Angel = """ "extras": { "use": "gamecommon/NPC/Angel", "position": [3, 0, 1] }, """;

    /// <summary>
    /// Takes two lines and so moves the waves down by one. The cases that use it name no line.
    /// </summary>
    const string BossCamera = """
        "extras": { "use": "gamecommon/NPC/BossCamera" },
        "components": { "Stage": { "containerBossCam": "#BossCamera" } },
        """;

    /// <summary>
    /// The text of an arena. The waves stand in lines 3 and 4. The plan has a pond at 3,1 and its start at 0,-6.
    /// </summary>
    static string Text(string first, string second, string more) => $$"""
        { "use": "gamecommon/arenas/Arena", "theme": "forest", "plan": "small_b", {{more}}
          "waves": [
            "{{first}}",
            "{{second}}"
        ] }
        """;

    /// <summary>
    /// Twenty places in two rows, from -4,5 to 5,5 and from -4,6 to 5,6. Together with the goblin
    /// of the first wave they make 21 foes.
    /// </summary>
    static readonly string crowd = string.Join(' ', Enumerable.Range(0, 20).Select(i => $"{i % 10 - 4},{5 + i / 10}"));

    /// <summary>
    /// An empty Mistake stands for an arena without fault. A Line of null leaves the reported line
    /// unchecked.
    /// </summary>
    static readonly (string First, string Second, string More, string Mistake, int? Line)[] cases =
    [
        ("goblin 0,0 / slime 1,4 devil", "boar 0,-6", "", "", null),
        ("captain_boar 0,4", "boar -4,5", BossCamera, "", null),
        ("goblin 0,0", "gobelin 0,4", "", "no foe \"monster_gobelin\"", 4),
        ("goblin 0,0", "goblin 0;4", "", "is no place", 4),
        ("goblin slime 0,0", "goblin 0,4", "", "\"goblin\" needs a place", 3),
        ("goblin 0,0 /", "goblin 0,4", "", "must begin with a foe", 3),
        ("goblin 0,0", "goblin 0,4 / goblin 0,8", "", "outside the arena", 4),
        ("goblin 3,1", "goblin 0,4", "", "stands in the pond", 3),
        ("goblin 0,0", "goblin 0,4 slime 0.5,4", "", "stands in monster_goblin at 0,4", 4),
        ("goblin 0,-3", "goblin 0,4", "", "hero's start", 3),
        ("goblin 0,0", $"goblin {crowd}", "", "21 foes may come", null),
        ("goblin 0,0", "goblin 0,4", Angel, "no way to Angel", null),
        ("goblin 0,0", "captain_boar 0,4", BossCamera, "must stand in the first wave", null),
        ("captain_boar 0,4", "captain_slime 0,0", BossCamera, "2 bosses", null),
        ("captain_boar 0,4", "boar 0,0 devil", BossCamera, "neither angel nor devil", null),
        ("captain_boar 0,4", "boar 0,0", "", "needs a camera", null),
    ];

    [Fact]
    public void An_arena_that_is_unfair_or_would_not_pay_is_refused_at_its_line()
    {
        using var range = new Arena();
        Assert.All(cases, one =>
        {
            using var arena = new WrittenContent(Text(one.First, one.Second, one.More));
            var found = arena.Check();

            string told = string.Join('\n', found);
            if (one.Mistake == "") Assert.Empty(found);
            else
            {
                // Single also demands that one mistake brings one message, without others in its
                // wake.
                Assert.Contains(one.Mistake, Assert.Single(found).Text);
                Assert.Contains("It.jsonc", told);
            }
            if (one.Line is { } line) Assert.Contains($"It.jsonc({line},", told);
        });
        // The arenas were wrong on purpose, so the errors are cleared before range is disposed.
        range.Errors.Clear();
    }

    // On the longest plan the hero sees from his start as far as 0,5, and from the gate back to 0,-6.
    [Theory]
    [InlineData("boar 0,5", true)]
    [InlineData("boar 0,6", false)]
    [InlineData("boar 0,-7", false)]
    [InlineData("boar 0,10 0,-10", true)]
    [InlineData("boar 0,0 / boar 0,10 1,10", false)]
    public void Somebody_of_each_announced_wave_must_come_in_sight(string second, bool isFine)
    {
        using var range = new Arena();
        using var arena = new WrittenContent(Text("goblin 0,10", second, "").Replace("small_b", "big"));
        // A foe at 0,5 is seen from both ends, at 0,6 no longer from the start, at 0,-7 no longer
        // from the gate. Foes at 0,10 and 0,-10 make up for each other, but a group after a slash
        // is judged alone. The goblin at 0,10 passes, as the first wave is not held to this.
        Assert.Equal(isFine ? [] : [4], arena.Check().Select(mistake => mistake.Line));
        range.Errors.Clear();
    }
}
