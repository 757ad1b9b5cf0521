namespace Velmora.Battle;

/// <summary>The rule of fairness: every blow of a foe can be seen coming and walked away from.</summary>
static class WarningCheck
{
    /// <summary>Seconds that a player takes to react, with a tenth of a second as a gift.</summary>
    const float ReactionTime = 0.45f;

    /// <summary>Seconds by which two times may differ: content writes them in hundredths of a second.</summary>
    const float Rounding = 0.011f;

    /// <summary>
    /// What may come without a mark: a small foe's nip that leaves
    /// this many seconds to walk out, and shots this slow and weak.
    /// </summary>
    const float NipWayOut = 0.65f, FastestUnmarkedShot = 5, HardestUnmarkedBlow = 2;

    /// <param name="pace">How many seconds of the script pass in a real second.</param>
    /// <param name="dasherRadius">
    /// The radius of the dashing unit: a charge without a volume is as wide as its unit.
    /// </param>
    public static string? TooShort(PlacedStep placed, float pace, float dasherRadius)
    {
        if (!placed.IsMarked) return null;
        var warning = ((IWarnedStep)placed.Step).Warning;
        float heroRadius = SlowestHero.Instance.Radius;
        float wayOut = (warning.Kind, placed.Step) switch
        {
            (EIndicatorType.eCircle, TimeScript_SpawnProjectile shot) => DangerCircle.RadiusFor(shot.projectile.Width),
            (EIndicatorType.eCircle, _) => DangerCircle.RadiusFor(dasherRadius),
            (_, TimeScript_SpawnProjectile shot) => shot.projectile.Width * shot.projectile.scale / 2 + heroRadius,
            (_, TimeScript_SpawnMoveAttack dash) => dash.moveAttackInfo.GetWidth(dasherRadius) / 2 + heroRadius,
            _ => 0,
        };
        return TooShort("its warning", (warning.ExcuteTime - warning.ShowTime) / pace, wayOut);
    }

    /// <summary>Finds a harmful step in a foe's skill that shows no mark at all, though it needs one.</summary>
    public static string? NeedsMark(PlacedStep placed, float pace)
    {
        if (placed.Harm is not { } harm) return null;
        if (harm.damage.atk * placed.Step.damageChangeRatio > HardestUnmarkedBlow)
            return $"a foe's blow of more than {HardestUnmarkedBlow} times its attack needs a mark (eIndicator)";
        if (placed.Step is TimeScript_SpawnProjectile shot)
        {
            if (shot.projectile.initialSpeed <= FastestUnmarkedShot) return null;
            return $"a foe's shot faster than {FastestUnmarkedShot} a second needs a mark (eIndicator): "
                + "mark it, or slow it down";
        }
        return placed.Holder == ScriptHolder.Skill ? TooShort("its wind-up", placed.Step.time / pace, NipWayOut) : null;
    }

    static string? TooShort(string what, float seconds, float wayOut)
    {
        float least = ReactionTime + wayOut / SlowestHero.Instance.Speed;
        return seconds + Rounding < least
            ? $"{what} lasts {seconds:0.##} s, but a hero needs {least:0.##} s to react and walk {wayOut:0.##} out"
            : null;
    }
}
