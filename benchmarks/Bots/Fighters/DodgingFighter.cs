using Velmora.Data;

namespace Velmora.Bots;

/// <summary>
/// A bot that leaves marks and shots after a human's reaction time, overlooks some of them, and casts at crowds.
/// </summary>
/// <param name="overlooks">
/// The share of all dangers that it never notices. At 0 it also knows when to expect shots.
/// </param>
public sealed class DodgingFighter(int seed, float overlooks = 0.2f) : Fighter(seed + 1)
{
    /// <summary>
    /// Units: foes so near to the target make a crowd with it, and the double tap is for a foe so near to the hero.
    /// </summary>
    const float Close = 3;

    /// <summary>Seconds on marked ground that the bot puts up with; if walking takes longer, it dashes.</summary>
    const float CorneredTime = 0.5f;

    /// <summary>How far the bot looks ahead: so many steps, of so many seconds each.</summary>
    const int Steps = 8;
    const float StepTime = 0.1f;

    /// <summary>What it costs to stray from the wanted way, and from the last one. A step in danger costs 1.</summary>
    const float Straying = 0.2f, Wavering = 0.1f;

    /// <summary>What a step through a foe's body costs. A step in danger costs 1.</summary>
    const float Bumping = 0.4f;

    readonly Lookout lookout = new(new(seed), overlooks);
    Vector3 lastWay;

    /// <summary>The hero's speed. It is remembered, because he has none during a hit stop.</summary>
    float speed;

    protected override void Act(Unit hero)
    {
        lookout.Look(hero);
        if (hero.statManager.moveSpeed > 0) speed = hero.statManager.moveSpeed;
        var wanted = WayToTarget(hero);
        bool isSafe = StepsInDanger(hero, wanted) == 0;
        lastWay = isSafe ? wanted : BestWay(hero, wanted);
        Controls.Steer(lastWay);

        if (isSafe) UseSkills(hero);
        else if (IsCornered(hero)) Controls.Swipe();
    }

    bool IsCornered(Unit hero) =>
        lastWay != Vector3.Zero && IsReady(hero, EntitySkillManager.SWIPE_SKILL_INDEX_)
        && StepsInDanger(hero, lastWay) * StepTime > CorneredTime;

    // ---- choosing a way ----

    Vector3 BestWay(Unit hero, Vector3 wanted)
    {
        var best = Vector3.Zero;
        float least = float.MaxValue;
        foreach (var way in Controls.Ways)
        {
            float cost = StepsInDanger(hero, way) + Bumping * FoesInTheWay(hero, way)
                + Straying * Difference(way, wanted) + Wavering * Difference(way, lastWay);
            if (cost < least)
            {
                best = way;
                least = cost;
            }
        }
        return best;

        static float Difference(Vector3 a, Vector3 b) => (1 - Vector3.Dot(a, b)) / 2;
    }

    /// <summary>The steps in danger on a walk that way, as far as walls allow; zero = standing still.</summary>
    float StepsInDanger(Unit hero, Vector3 way)
    {
        if (lookout.Dangers.Count == 0) return 0;
        float free = way == Vector3.Zero ? 0 : Route.FreeWay(hero, way, speed * Steps * StepTime);
        float steps = 0;
        for (int step = 1; step <= Steps; step++)
        {
            float time = step * StepTime;
            var place = hero.Position.Flat + way * Math.Min(free, speed * time);
            foreach (var danger in lookout.Dangers)
                if (danger.Covers(place, time)) steps += danger.Weight;
        }
        return steps;
    }

    int FoesInTheWay(Unit hero, Vector3 way)
    {
        int count = 0;
        foreach (var foe in Foes)
            if ((hero.Position + way - foe.Position).Flat.Length() < hero.radius + foe.radius) count++;
        return count;
    }

    // ---- skills ----

    void UseSkills(Unit hero)
    {
        if (TargetForSkill(hero) is not { } target) return;
        if (IsWorthASkill(target) && Cast(hero)) return;
        bool isClose = Distance(hero, target) - target.radius < Close;
        if (isClose && IsReady(hero, EntitySkillManager.DOUBLETAP_SKILL_INDEX)) Controls.DoubleTap();
    }

    bool IsWorthASkill(Entity target)
    {
        foreach (var foe in Foes)
            if (foe != target && Distance(foe, target) < Close) return true;
        return target.monsterGrade == MonsterGrade.eBoss;
    }
}
