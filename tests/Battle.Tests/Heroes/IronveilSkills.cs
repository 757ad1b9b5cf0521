/*
 * Ironveil's skills are pinned down as a table, in which each case plays a short bout and compares
 * one number from it with the expected one. A chain uses a skill, waits until the effect has
 * happened and reads damage, health or a position. Cases that need a moving dummy, an extra foe or
 * a measured duration go through the helpers below the table.
 */
namespace Velmora.Battle.Tests;

public class IronveilSkills : SkillTable
{
    const string Charge = "command_ironveil_shield_charge", Stomp = "command_ironveil_stomp";
    const string Spin = "skill_ironveil_hammer_spin", Leap = "skill_ironveil_leap_slam";
    const string Banner = "skill_ironveil_heal_banner";

    /// <summary>
    /// The charge covers 3.6 units whichever of these it is aimed at, while the leap lands on the
    /// aim itself, at z -4.
    /// </summary>
    static readonly Vector3 ahead = new(0, 0, 5), back = new(0, 0, -4);

    protected override EHeroType Hero => EHeroType.eIronveil;

    /// <summary>
    /// Products are hits times damage: the stomp reaches both foes at 2.5 but not the one at 4, so
    /// 2 * 150.
    /// </summary>
    protected override SkillCase[] Cases =>
    [
        new("charge: one blow", b => b.Use(Charge).Wait(1).Dealt, 80),
        new("charge: its length", b => b.Use(Charge, back).Wait(1).Hero.Position.Length(), 3.6f),
        new("charge: a blow does not shorten it", b => b.Use(Charge, ahead).Wait(1).Hero.Position.Z, 3.6f),
        new("charge: foes make way", b => Shove(b) > 1 ? 1 : 0, 1),
        new("stomp: all round", b => b.DealtTo([(2.5f, 0), (-2.5f, 0), (4, 0)], b => b.Use(Stomp).Wait(1)), 2 * 150),
        new("stomp: seconds stunned", b => SecondsStunned(b, Stomp), 1.2f) { Within = 0.1f },
        new("spin: eight blows", SpinBesideDummy, 8 * 125),
        new("spin: its way", b => b.Use(Spin, ahead).Wait(3).Hero.Position.Z, 6) { Within = 0.03f },
        new("leap: onto the aim", b => b.Use(Leap, back).Wait(1.5f).Hero.Position.Z, -4),
        new("leap: its area", b => b.DealtTo([(2.4f, 5), (-3.6f, 5)], b => b.Use(Leap, ahead).Wait(1.5f)), 600),
        new("leap: nothing hurts", b => b.Use(Leap, back).Wait(0.4f).TakeHit().Taken, 0),
        new("leap: seconds stunned", b => SecondsStunned(b, Leap), 1) { Within = 0.15f },
        new("banner: six sips", b => b.Left().Use(Banner).Wait(8).Health - 1000, 6 * 120),
        new("banner: harder blows", b => b.Use(Banner).Wait(3).Hit().Dealt, 130),
        new("banner: only near it", b => Leave(b.Left().Use(Banner).Wait(1)).Wait(7).Health - 1000, 120),
    ];

    static float Shove(Bout bout)
    {
        // It stands half a unit beside the path of the charge, with health enough to outlive it.
        var foe = bout.Arena.Foe(x: 0.5f, z: -2).Passive().With(stat => stat.hp = 100_000);
        var start = foe.Position;
        bout.Use(Charge, back).Wait(1.5f);
        return Vector3.Distance(start, foe.Position);
    }

    /// <summary>
    /// Stepping aside after the first second leaves him a single sip of 120.
    /// </summary>
    static Bout Leave(Bout bout) => bout.Do(() => bout.Hero.Position = new(4.5f, 0, 0));

    /// <summary>The dummy is kept before him, face to face.</summary>
    static float SpinBesideDummy(Bout bout) => bout.Use(Spin, new(5, 0, 0)).Do(() =>
    {
        // He travels while he spins, so the dummy is put back beside him every 0.1 seconds, 30
        // times.
        bout.Dummy.Position = bout.Hero.Position + 1.5f * Vector3.UnitZ;
        bout.Wait(0.1f);
    }, times: 30).Dealt;

    static float SecondsStunned(Bout bout, string skill)
    {
        // The first wait ends when the stun sets in. Without it the second, whose length is the
        // result, would end at once.
        bout.Use(skill).Arena.PlayUntil(IsStunned);
        return bout.Arena.PlayUntil(() => !IsStunned());

        bool IsStunned() => bout.Dummy.HasMarkBuff(bout.Hero, "held");
    }
}
