/*
 * Feeds made-up skill content to ContentCheck and compares the mistakes it reports with those
 * expected. Goblin builds the text of a foe around a script and a state name. Check writes that
 * text to a temporary folder, opens it as a bundle and collects what Mistakes.Found announces
 * during the run. The checks depend on game data such as the heroes' speed, so Check makes an
 * arena first.
 */
namespace Velmora.Battle.Tests;

public class ContentCheckTests
{
    const string Small = """ "projectile": { "lifeTime": 0.02, "colliderInfo": { "teamMask": "eNone" } } """;
    /// <summary>
    /// Differs from Small in its doubled width alone, from which it takes longer to get out.
    /// </summary>
    const string Large =
        """ "projectile": { "lifeTime": 0.02, "colliderInfo": { "teamMask": "eNone", "scaleX": 2 } } """;

    /// <summary>
    /// The content of a goblin whose one skill plays its attack,
    /// 0.9 s long, at half speed. The script stands in line 6.
    /// </summary>
    static string Goblin(string script, string state) => $$"""
        { "use": "gamecommon/units/Foe", "figure": "entity_monster/monster_goblin",
          "moves": { "use": "gamecommon/patterns/UnitAnimator", "layers": { "use": ["gamecommon/patterns/UnitStates"],
            "states": { "use": "gamecommon/patterns/SkillState", "name": "Attack1", "speed": 0.5 } } },
          "skillManager": { "skills": {
            "skill": { "needTarget": false, "animationName": "{{state}}",
              "timeScript": { {{script}} }
        } } } }
        """;

    /// <summary>
    /// Returns the mistakes in the order found. A slowestHero replaces the speed of one hero for
    /// this call; null leaves the data as it is. The change goes with the arena, which lets a test
    /// check the same text again at normal speed.
    /// </summary>
    static List<Mistake> Check(string text, float? slowestHero = null)
    {
        using var arena = new Arena();
        if (slowestHero is { } speed) GameInfoManager.Instance.unitStat.FindByStringKey("eTavor")!.moveSpeed = speed;
        var folder = Directory.CreateTempSubdirectory("velmora-");
        var found = new List<Mistake>();
        Mistakes.Found += found.Add;
        try
        {
            File.WriteAllText(Path.Combine(folder.FullName, "It.jsonc"), text);
            ContentCheck.Run(Bundle.OpenFolder("lib", folder.FullName));
        }
        finally
        {
            // The event is static and outlives this call, so the list must be taken off it even if
            // the check throws. A second found.Add equals the first, as both have the same target
            // and method.
            Mistakes.Found -= found.Add;
            folder.Delete(recursive: true);
        }
        // Empties the arena's own list before the arena is disposed of on return; the mistakes are
        // kept in found.
        arena.Errors.Clear();
        return found;
    }

    /// <summary>
    /// Script times count in the clip's time, which runs at half speed. A collider at 0.25 thus
    /// gives a wind-up of 0.5 s, too short, while 0.45 gives 0.9 s and passes; 0.95 lies beyond the
    /// clip's 0.9 and is never reached. The indicator at 0.36 warns for 0.72 s, enough for Small
    /// but not for the 0.97 s of Large. Inside an emitter the script isn't slowed, so the same 0.36
    /// lasts just 0.36 s.
    /// </summary>
    [Theory]
    [InlineData(""" "collider": { "time": 0.45 } """, "")]
    [InlineData(""" "collider": { "time": 0.95 } """, "never fires")]
    [InlineData(""" "collider": { "time": 0.25 } """, "wind-up lasts 0.5 s")]
    [InlineData(""" "collider": { "time": 0.45, "collider": { "damage": { "atk": 3 } } } """, "needs a mark")]
    [InlineData(""" "collider": { "time": 0.45, "collider": { "lifeTime": 0.02 } } """, "ends before it can hit")]
    [InlineData(""" "projectile": { "projectile": { "lifeTime": 1, "initialSpeed": 9, "colliderInfo": {} } } """,
        "faster than 5")]
    [InlineData($$""" "projectile": { "time": 0.36, "eIndicator": "eCircle", {{Small}} } """, "")]
    [InlineData($$""" "projectile": { "time": 0.36, "eIndicator": "eCircle", {{Large}} } """, "needs 0.97 s")]
    [InlineData(""" "emitter": { "emitter": { "lifeTime": 1, "timeScript": { """
        + $$""" "projectile": { "time": 0.36, "eIndicator": "eCircle", {{Small}} } } } } """,
        "lasts 0.36 s")]
    [InlineData(""" "emitter": { "emitter": { "timeScript": { """
        + """ "command": { "effector": { "kind": "TargetEffectorAsset_Heal" } } } } } """,
        "ignores the pick")]
    [InlineData(""" "command": { "effector": { "kind": "TargetEffectorAsset_SpawnSelf" } } """, "multiply")]
    [InlineData(""" "fx": { "fxInfo": { "objFX": "effect/Fire", "IgnoreCancel": true } } """, "nothing would stop it")]
    [InlineData(""" "collider": { "time": 0.45, "collider": { "damage": { "hitFX": "effect/Fire" } } } """,
        "would never end")]
    [InlineData(""" "collider": { "time": 0.45, "parameters": { "lst": { "referenceMember": "scale" } } } """,
        "can't be linked")]
    [InlineData(""" "lookTarget": { "condition": "Parameter:hawk >= 1" } """, "never ask")]
    public void A_step_that_would_fail_silently_or_be_unfair_is_refused_at_its_line(string script, string expected)
    {
        var found = Check(Goblin(script, "Attack1"));

        // An empty text marks a script that must pass. It needs its own branch, as Assert.Single
        // fails on an empty list.
        if (expected == "")
        {
            Assert.Empty(found);
            return;
        }
        // Exactly one mistake may come up, so a second complaint about the same step fails the
        // test too.
        var one = Assert.Single(found);
        Assert.Equal(6, one.Line);
        Assert.Contains(expected, one.Text);
    }

    [Fact]
    public void A_warning_must_suffice_for_the_slowest_hero()
    {
        var goblin = Goblin($$""" "projectile": { "time": 0.36, "eIndicator": "eCircle", {{Small}} } """, "Attack1");
        // The warning lasts 0.36 / 0.5 = 0.72 s. A hero with speed 0 needs 0.78 s, so it falls
        // short; at the normal speeds it suffices.
        Assert.Contains("needs 0.78 s", Assert.Single(Check(goblin, slowestHero: 0)).Text);
        Assert.Empty(Check(goblin));
    }

    /// <summary>
    /// The goblin's moves define Attack1, so a skill that names Cast has nothing to play. The
    /// script is empty to keep other mistakes out.
    /// </summary>
    [Fact]
    public void A_state_that_the_figure_lacks_is_refused() =>
        Assert.Contains("no state or no clip for \"Cast\"", Assert.Single(Check(Goblin("", "Cast"))).Text);
}
