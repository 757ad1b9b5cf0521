/*
 * Defines boss strips: two moves that the hero walks out of, built by Dodged, and one boss felled
 * by a single huge blow.
 */
using Velmora.Battle.Tests;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>What falls on a hero can only be seen if he steps aside; and how a boss falls.</summary>
sealed class ForestBossStrips : IStripFamily
{
    public IEnumerable<Strip> Strips =>
    [
        Dodged("captain_goblin", "GivingItBack", [0.35f, 0.85f, 1.15f, 1.45f, 1.75f, 2.05f, 2.35f, 2.65f]),
        Dodged("boss_treeking", "Autumn", [0.5f, 0.95f, 1.25f, 1.65f, 1.95f, 2.35f, 2.65f, 3.05f]),
        new("boss boss_treeking falls")
        {
            Foes = [Foe("boss_treeking", 0, 1)],
            Then = [(0.1f, fight => fight.Hero.Strike(fight.Foes[0], atk: 1e4f))],
            Until = 4,
        },
    ];

    /// <summary>
    /// The first frame time also starts the walk, so at must not be empty. For GivingItBack he sets
    /// off at 0.35 s and turns to the second place at 1.35 s.
    /// </summary>
    static Strip Dodged(string boss, string move, float[] at) => new($"boss {boss} {move}")
    {
        Skill = move,
        Foes = [Foe(boss, 0, 1.5f)],
        HeroAt = (-3, -2),
        Then = [(at[0], fight => fight.Walk(0, -2)), (at[0] + 1, fight => fight.Walk(3.5f, -2))],
        At = at,
        Until = at[^1],
    };
}
