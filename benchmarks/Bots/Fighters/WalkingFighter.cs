namespace Velmora.Bots;

/// <summary>A bot that circles for one second in three and casts whenever it can, blind to all warnings.</summary>
public sealed class WalkingFighter(int seed) : Fighter(seed)
{
    const float Period = 3, WalkTime = 1;

    /// <summary>The distance to a wall below which the bot turns round.</summary>
    const float Clearance = 0.5f;

    float time, turn = 1;

    protected override void Act(Unit hero)
    {
        time += Clock.FrameTime;
        bool circles = time % Period >= Period - WalkTime;
        Controls.Steer(circles && Nearest(hero) is { } foe ? WayRound(hero, foe) : WayToTarget(hero));

        if (TargetForSkill(hero) is null || Cast(hero)) return;
        if (IsReady(hero, EntitySkillManager.DOUBLETAP_SKILL_INDEX)) Controls.DoubleTap();
    }

    Vector3 WayRound(Unit hero, Entity foe)
    {
        var across = Vector3.Cross(Vector3.UnitY, foe.Position - hero.Position).Flat.Normalised;
        if (Route.FreeWay(hero, turn * across, Clearance) < Clearance) turn = -turn;
        return turn * across;
    }
}
