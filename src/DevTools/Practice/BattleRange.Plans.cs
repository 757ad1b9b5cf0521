using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Practice;

/// <summary>Setting up a whole fight from a plan.</summary>
public sealed partial class BattleRange
{
    /// <summary>
    /// The size of the foes' rows: so many in a row, so far apart, and the first row so far ahead of the hero.
    /// </summary>
    const int FoesInRow = 4;
    const float FoeSpacing = 2.2f, FirstRow = 7;

    int largestCrowd;

    /// <summary>Sets up the fight. The same plan always gives the same fight.</summary>
    public (Unit Hero, List<Unit> Foes) Begin(FightPlan plan)
    {
        Begin(plan.Stage, plan.Seed);
        Rule = plan.Elites ? new EliteRule() : null;

        var start = BattleMap.instance!.startPosition;
        var hero = AddHero(plan.Hero, start);
        foreach (var (id, level) in plan.Abilities) Give(hero, Tables.ability.Get(id)!, level);
        if (plan.Pet is { } pet) AddPet(pet, hero);

        var names = plan.Foes.SelectMany(kind => Enumerable.Repeat(kind.Key, kind.Value)).ToList();
        var foes = names.Select((name, i) => AddFoe(name, PlaceOfFoe(i, names.Count, start.Z + FirstRow))).ToList();
        WarmUp(plan);
        return (hero, foes);
    }

    void WarmUp(FightPlan plan)
    {
        // The pools of hit effects were filled for the crowd that first needed them.
        if (Entity.activeEntities.Count > largestCrowd) BattleWarmUp.Forget();
        largestCrowd = Math.Max(largestCrowd, Entity.activeEntities.Count);

        var elites = plan.Elites ? Tables.ability.FindAllAbilities(EHeroType.eMonster) : null;
        var abilities = plan.Abilities.Keys.Select(id => Tables.ability.Get(id)!).Concat(elites ?? []);
        var assets = abilities.Select(row => row.LoadAsset<SkillAssetRoot>());
        BattleWarmUp.Prepare([.. Entity.activeEntities, .. assets, template_BattleProjectile, petMoveSpeedUp]);
    }

    /// <summary>A foe's place. A crowd closes its ranks until it fits between first row and far edge.</summary>
    static Vector3 PlaceOfFoe(int index, int count, float front)
    {
        const float Width = FoesInRow * FoeSpacing;
        float depth = BattleMap.instance!.GetTopCenterPosition().Z - 1 - front;
        int columns = Math.Max(FoesInRow, (int)MathF.Ceiling(MathF.Sqrt(count * Width / depth)));
        var (row, column) = Math.DivRem(index, columns);
        int inThisRow = Math.Min(columns, count - row * columns);
        float spacing = Width / columns;
        return new((column - (inThisRow - 1) / 2f) * spacing, 0, front + row * spacing);
    }
}
