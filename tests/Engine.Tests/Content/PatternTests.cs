/*
 * Checks how content is put together from patterns, which are JSON pieces with parameters,
 * defaults, repetition and choices that other files pull in through "use". The types at the top
 * give that content something to fill. Most tests hand the shared patterns and a file of their own
 * to a Library, load the result through Assets and compare a short text made by Describe. The test
 * of mistakes runs ContentCheck instead and compares the message with its file, line and column.
 * Many expected texts hang on one rule: a list of uses adds to lists, while a single use lets them
 * be replaced.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public sealed class Spell : DataAsset, IChecked
{
    [Authored] public string key = "";
    [Authored] public float length = 10;
    [Authored] public SpellScript script = new();
    [Authored] public Spell? next;

    /// <summary>
    /// Compares the shots of the next spell with the length of this one, so the mistake lies in
    /// another asset than the one being checked. TellAt therefore reports it at the shot, and the
    /// returned list stays empty. With the default length of 10, a shot at 11 is told and one at
    /// exactly 10 is not. Without a next spell there is nothing to go through.
    /// </summary>
    public IEnumerable<string> FindMistakes()
    {
        foreach (var shot in next?.script.shots ?? [])
            if (shot.time > length) ContentCheck.TellAt(shot, "comes too late");
        return [];
    }
}

[ContentKind]
public sealed class SpellScript
{
    [Authored] public List<SpellShot> shots = [];
    [Authored] public List<string> sounds = [];
    [Authored] public Vector3 origin;
}

[ContentKind]
public sealed class SpellShot : IChecked
{
    [Authored] public float time;
    [Authored] public Vector3 place;
    [Authored] public Skill? skill;

    /// <summary>
    /// Zero is allowed. The first shot of Row, at 3 * 0 - 0.1 = -0.1, is not.
    /// </summary>
    public IEnumerable<string> FindMistakes() => time < 0 ? ["is before the start"] : [];
}

public sealed class Caster : Component
{
    [Authored] public Spell? spell;
    [Authored] public SpellScript script = new();
}

public class PatternTests
{
    /// <summary>
    /// Pairs of file name and content. In Shot the default of "x" is worked out from "r", so r = 2
    /// gives x = 1.6. Row counts "i" from 0 and hands its "n" on as "r", so n = 2 makes shots at
    /// -0.1 and 2.9, both at x = 1.6. Round uses itself and Slow is an ordinary asset, which the
    /// cases with mistakes need.
    /// </summary>
    static readonly (string, string)[] patterns =
    [
        ("Shot", """
            { "pattern": "Shot", "needs": ["t"], "takes": { "r": 1, "x": "$(r - 0.4)", "skill": null },
              "shots": { "time": "$t", "place": ["$x", 0, 0], "skill": "$skill" },
              "sounds": "pop_$r", "origin": [1, 2, 3] }
            """),
        ("Row", """
            { "pattern": "Row", "needs": ["n"], "takes": { "skill": null },
              "use": [{ "each": "i", "of": "$n",
                        "use": "lib/Shot", "t": "$(3 * i - 0.1)", "r": "$n", "skill": "$skill" }] }
            """),
        ("Spell", """
            { "pattern": "Spell", "takes": { "look": "plain", "more": [] }, "asset": "Spell", "key": "$(file)_$look",
              "use": { "choose": "$look", "plain": {}, "long": { "length": 20 } },
              "script": { "sounds": ["cast", "$more"], "origin": 7 } }
            """),
        ("Round", """{ "pattern": "Round", "next": { "use": "lib/Round" } }"""),
        ("Slow", """{ "asset": "Skill", "cooldown": 9 }"""),
    ];

    /// <summary>
    /// An empty script gives "||0", since the bars stay even when there are no shots or sounds.
    /// </summary>
    static string Describe(SpellScript script)
    {
        var shots = script.shots.Select(shot => $"{shot.time}@{shot.place.X}");
        return $"{string.Join(' ', shots)}|{string.Join(' ', script.sounds)}|{script.origin.X}";
    }

    /// <summary>
    /// An own "sounds" replaces what a single use brought, but is added to what a list of uses
    /// brought: "pop_1 pop_1 own". The origin is one value, so the own one wins. "of" takes a
    /// count, a list or a lone object, which counts as a list of one: 7 + 2 + 0 = 9. "$$" gives one
    /// dollar sign, and a "$" before a space is kept.
    /// </summary>
    [Theory]
    [InlineData("""{ "use": "lib/Shot", "t": 2 }""", "2@0.6|pop_1|1")]
    [InlineData("""{ "use": "lib/Shot", "t": 2, "r": 2, "sounds": "own" }""", "2@1.6|own|1")]
    [InlineData("""{ "use": "lib/Row", "n": 2 }""", "-0.1@1.6 2.9@1.6|pop_2 pop_2|1")]
    [InlineData("""{ "use": [{ "use": "lib/Shot", "t": 1 }, { "use": "lib/Row", "n": 1 }],"""
        + """ "sounds": "own", "origin": [4, 5, 6] }""",
        "1@0.6 -0.1@0.6|pop_1 pop_1 own|4")]
    [InlineData("""{ "shots": [{ "each": "at, i", "of": [[1, 0, 0], [5, 0, 0]],"""
        + """ "place": "$at", "time": "$(-(i + at[0]) / 2)" }, {}] }""",
        "-0.5@1 -3@5 0@0||0")]
    [InlineData("""{ "shots": { "each": "s", "of": [{ "t": 7 }], "time": "$(s.t % 4)" }, "sounds": ["$$1", "$ 2"] }""",
        "3@0|$1 $ 2|0")]
    [InlineData("""{ "shots": { "each": "s, i", "of": { "t": 7, "x": 2 }, "time": "$(s.t + s.x + i)" } }""", "9@0||0")]
    public void A_record_is_put_together_alike_in_assets_and_templates(string script, string expected)
    {
        using var lib = new Library([.. patterns,
            ("It", $$"""{ "asset": "Spell", "script": {{script}} }"""),
            ("Unit", $$"""{ "kind": "Caster", "script": {{script}} }""")]);
        Assert.Equal(expected, Describe(Assets.Load<Spell>("lib/It")!.script));
        Assert.Equal(expected, Describe(Assets.Load<Caster>("lib/Unit")!.script));
        // Stays empty even for the shots at -0.1: loading does not report what FindMistakes would
        // tell, ContentCheck.Run does.
        Assert.Empty(lib.Found);
    }

    /// <summary>
    /// The last two cases differ only in the form of "use". The list keeps "cast" and adds "pop_1",
    /// the single name replaces it. In both, Shot's origin of 1 wins over the pattern's 7.
    /// </summary>
    [Theory]
    [InlineData(""" "key": "own" """, "own 10 |cast|7")]
    [InlineData(""" "look": "long", "more": ["a", "b"] """, "It_long 20 |cast a b|7")]
    [InlineData(""" "script": { "sounds": "own" } """, "It_plain 10 |own|7")]
    [InlineData(""" "script": { "use": [{ "use": "lib/Shot", "t": 1 }] } """, "It_plain 10 1@0.6|cast pop_1|1")]
    [InlineData(""" "script": { "use": "lib/Shot", "t": 1 } """, "It_plain 10 1@0.6|pop_1|1")]
    public void A_whole_asset_comes_from_a_pattern(string members, string expected)
    {
        using var lib = new Library([.. patterns, ("It", $$"""{ "use": "lib/Spell", {{members}} }""")]);
        var spell = Assets.Load<Spell>("lib/It")!;
        Assert.Equal(expected, $"{spell.key} {spell.length} {Describe(spell.script)}");
        Assert.Empty(lib.Found);
    }

    /// <summary>
    /// An asset written in place is named after its file and field, with a number from the second
    /// on. Row hands the one skill it was given to both of its shots, so they share an object,
    /// while the block with "each" writes a skill anew for i = 0 and i = 1.
    /// </summary>
    [Fact]
    public void An_inline_asset_is_one_named_object_for_its_place()
    {
        using var lib = new Library([.. patterns, ("Unit", """
            { "kind": "Caster", "spell": { "use": "lib/Spell", "script": { "use": [
              { "use": "lib/Row", "n": 2, "skill": { "use": "lib/Slow", "next": "lib/Slow" } },
              { "each": "i", "of": 2,
                "use": "lib/Shot", "t": 0, "skill": { "kind": "Skill", "cooldown": "$i" } } ] } } }
            """)]);
        var caster = Assets.Load<Caster>("lib/Unit")!;
        var skills = caster.spell!.script.shots.ConvertAll(shot => shot.skill!);

        Assert.Equal(
            ["Unit.skill 9", "Unit.skill 9", "Unit.skill2 0", "Unit.skill3 1"],
            skills.Select(skill => $"{skill.Name} {skill.cooldown}"));
        Assert.Same(skills[0], skills[1]);
        Assert.Same(caster.spell, caster.Copy().spell);
        Assert.Empty(lib.Found);
    }

    [Theory]
    [InlineData("""{ "use": "lib/Shot" }""",
        """It(2,11): The pattern lib/Shot needs "t". Its parameters are: t, r, x, skill""")]
    [InlineData("""{ "use": "lib/Shot", "t": 1, "skil": 1 }""",
        """It(2,40): SpellScript has no "skil". Did you mean "skill"?""")]
    [InlineData("""{ "use": "lib/Shot", "t": "soon" }""", """It(2,37): Expected a number, found "soon" """)]
    [InlineData("""{ "use": "lib/Shot", "t": 1, "r": "big" }""",
        """Shot(1,62): In $(r - 0.4): "big" is no number (used by It.jsonc(2))""")]
    [InlineData("""{ "use": "lib/Shoot", "t": 1 }""",
        """It(2,20): There is no pattern "lib/Shoot". Did you mean "lib/Shot"?""")]
    [InlineData("""{ "use": ["lib/Slow"] }""", """It(2,21): "lib/Slow" is no pattern""")]
    [InlineData("""{ "shots": { "skill": "lib/Shot" } }""", """It(2,33): "lib/Shot" is a pattern""")]
    [InlineData("""{ "use": "lib/Round" }""",
        "Round(1,31): A pattern can't use itself: lib/Round > lib/Round (used by It.jsonc(2))")]
    [InlineData("""{ "use": { "choose": "big", "bag": {} } }""",
        """It(2,32): There is no choice "big". Did you mean "bag"?""")]
    [InlineData("""{ "origin": "$fil" }""", """It(2,23): There is no parameter "fil" here. Did you mean "file"?""")]
    [InlineData("""{ "origin": "$(1 / 0)" }""", "It(2,23): In $(1 / 0): 1 / 0 has no result")]
    [InlineData("""{ "origin": "$(2 * (1 + 1)" }""", """It(2,23): In $(2 * (1 + 1): expected ")" """)]
    [InlineData("""{ "use": "lib/Row", "n": 1e9 }""",
        """It(2,36): "of" must be a list or a whole number from 0 to 1000""")]
    [InlineData("""{ "shots": { "each": "a", "of": 999, "place": { "each": "b", "of": 999 } } }""",
        "make more than 200000 values")]
    [InlineData("""{ "use": "lib/Row", "n": 1 }""",
        "Shot(2,12): Spell.script.shots[0]: is before the start (used by Row.jsonc(3), by It.jsonc(2))")]
    [InlineData("""{}, "next": { "script": { "shots": { "time": -1 } } }""",
        "It(2,46): Spell.next.script.shots[0]: is before the start")]
    [InlineData("""{}, "next": "lib/Late" """, "Late(1,44): comes too late (found by Spell in It.jsonc(1))")]
    [InlineData("""{}, "next": { "use": "lib/It" }""", "It(2,32): An asset can't use itself")]
    public void A_mistake_is_told_at_its_line_with_those_who_used_it(string script, string expected)
    {
        // Late is there in each case, but its shot at 11 is a mistake only when another spell of
        // length 10 has it as its next.
        using var lib = new Library([.. patterns,
            ("It", $"{{ \"asset\": \"Spell\",\n\"script\": {script} }}"),
            ("Late", """{ "asset": "Spell", "script": { "shots": [ { "time": 11 } ] } }""")]);
        ContentCheck.Run(Bundle.OpenFolder("lib", lib.Folder));
        // Single also demands that one mistake brings no others with it. Some raw strings end in a
        // space, to part their last quote from the closing ones, hence the Trim.
        Assert.Contains(expected.Trim(), Assert.Single(lib.Found));
    }

    /// <summary>
    /// "use" is a list here, so the own states follow the shared ones instead of replacing them.
    /// The lone object written for "layers" becomes a list of one layer.
    /// </summary>
    [Fact]
    public void An_animator_adds_its_own_states_to_shared_ones()
    {
        using var lib = new Library(
            ("States", """{ "pattern": "States", "states": [{ "name": "Idle" }, { "name": "Die" }] }"""),
            ("Unit", """
                { "kind": "Animator", "data": { "layers": { "use": ["lib/States"],
                  "states": { "each": "i", "of": 2, "name": "Attack$(i + 1)" } } } }
                """));
        var layer = Assert.Single(Assets.Load<Animator>("lib/Unit")!.data!.layers);
        Assert.Equal(["Idle", "Die", "Attack1", "Attack2"], layer.states.Select(state => state.name));
    }
}
