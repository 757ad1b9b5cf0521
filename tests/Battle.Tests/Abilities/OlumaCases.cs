namespace Velmora.Battle.Tests;

public class OlumaCases : AbilityTable
{
    const string Meteor = "skill_oluma_meteor";

    public override AbilityCase[] Cases => [.. Rows.Select(row => row with { Hero = EHeroType.eOluma })];

    static AbilityCase[] Rows =>
    [
        new("ability_oluma_twin_orbs", b => b.Swing(2).Wait(2).Dealt, 230, 230),
        new("ability_oluma_twin_orbs", b => b.Swing(3).Wait(2).Dealt - 345, 0, 140, 260, 380),
        new("ability_oluma_frozen_moon", b => TimeAt(b, distance: 2), 1, 0.65f),
        new("ability_oluma_frozen_moon", b => TimeAt(b, distance: 4), 1, 1, 1, 0.65f),
        new("ability_oluma_star_familiar", b => b.Swing(4).Hero.CountAlias("star_familiar"), 0, 1, 2),
        new("ability_oluma_star_familiar", DealtInEightIdleSeconds, 0, 350, 700) { Within = 0.11f },
        new("ability_oluma_crystal_totem", b => b.Use(Meteor).Wait(9).Dealt - 590, 0, 360, 720),
        new("ability_oluma_spell_echo", b => Echoes(b, casts: 40), 0, 20, 40) { Within = 0.3f },
        new("ability_oluma_gravity_well", CaughtByAMeteor, 0, 4),
    ];

    /// <summary>
    /// How fast time runs for the dummy when Oluma has walked off, and it stands that far from her; 1 = as usual.
    /// </summary>
    static float TimeAt(Bout bout, float distance)
    {
        bout.Swing().Hero.Position = new(0, 0, -2);
        bout.Dummy.Position = new(0, 0, distance - 2);
        return bout.Wait(1).Dummy.timeScale;
    }

    static float DealtInEightIdleSeconds(Bout bout)
    {
        float before = bout.Swing(3).Dealt;
        return bout.Wait(8).Dealt - before;
    }

    /// <summary>How many meteors were followed by a second one.</summary>
    static float Echoes(Bout bout, int casts) =>
        Enumerable.Range(0, casts).Count(_ => -bout.Dealt + bout.Use(Meteor).Wait(3.1f).Dealt >= 1000);

    /// <summary>How many of four goblins who stand well outside a meteor's blast are hit by it.</summary>
    static float CaughtByAMeteor(Bout bout)
    {
        (float X, float Z)[] places = [(4, 3), (-4, 3), (0, 6), (2, -3)];
        Unit[] foes = [.. places.Select(at => bout.Arena.Foe(x: at.X, z: at.Z).Passive().With(stat => stat.hp = 9000))];
        bout.Use(Meteor).Wait(1.2f);
        return foes.Count(foe => foe.Lost() >= 500);
    }
}
