using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>Plain fights, for what every blow has in common.</summary>
sealed class FightStrips : IStripFamily
{
    public IEnumerable<Strip> Strips =>
    [
        new("fight goblins") { Foes = [Foe("monster_goblin", -2, 1), Foe("monster_goblin", 2, 1)], From = 1.4f },
        new("fight walk and kill") { Foes = [Dummy(2, 1, hp: 1)], Then = [(0, fight => fight.Walk(1, 0))] },
    ];
}
