/*
 * Holds the rows for eTavor, which the inherited theories of SkillTable play. Each row drives a
 * fresh Bout through a chain of uses and waits, then reads one number from it. Products in the
 * expected column show number of hits times damage per hit, and hits from behind count 1.25 times:
 * 120 becomes 150, and 260 becomes 325.
 */
namespace Velmora.Battle.Tests;

public class TavorSkills : SkillTable
{
    const string Cut = "command_tavor_dash_cut", Boomerang = "command_tavor_boomerang";
    const string Rush = "skill_tavor_wall_rush", Orbit = "skill_tavor_blade_orbit", Whirl = "skill_tavor_whirlwind";

    static readonly Vector3 ahead = new(0, 0, 5), right = new(5, 0, 0);

    protected override EHeroType Hero => EHeroType.eTavor;

    protected override SkillCase[] Cases =>
    [
        new("cut: a scratch at first", b => b.Use(Cut, ahead).Wait(0.3f).Dealt, 10),
        new("cut: the rest later", b => b.Use(Cut, ahead).Wait(1).Dealt, 100),
        new("cut: it ends behind him", b => b.Use(Cut, ahead).Wait(1).Hero.Position.Z, 4.2f),
        new("boomerang: out, and home from behind", b => b.Use(Boomerang).Wait(2).Dealt, 120 + 150),
        new("rush: to and fro, half from behind", b => b.Use(Rush, ahead).Wait(2).Dealt, 2 * (260 + 325)),
        new("rush: nothing hurts", b => b.Use(Rush, right).Wait(1.5f).TakeHit().Taken, 0),
        new("orbit: twelve cuts", b => b.Use(Orbit).Wait(8).Dealt, 12 * 45),
        new("orbit: it goes with him", b => b.Use(Orbit).Wait(1.1f).Use(Cut, right).Wait(7).Dealt, 2 * 45),
        new("whirl: eight cuts", b => b.Use(Whirl).Wait(4).Dealt, 8 * 70),
        new("whirl: foes are drawn in", b => IsDrawnIn(b) ? 1 : 0, 1),
    ];

    static bool IsDrawnIn(Bout bout)
    {
        // The foe starts 2.8 from the middle and must end within 1 of it. Its large hp keeps it
        // alive through the cuts.
        var middle = new Vector3(0, 0, -4);
        var foe = bout.Arena.Foe(x: 2.8f, z: -4).Passive().With(stat => stat.hp = 100_000);
        bout.Use(Whirl, middle).Wait(4);
        return Vector3.Distance(foe.Position, middle) < 1;
    }
}
