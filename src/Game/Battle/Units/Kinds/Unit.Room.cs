using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Common foes make room for the hero, bosses don't: when one lands on him, he is eased out of it.</summary>
public sealed partial class Unit
{
    /// <summary>Units a second at which the hero is moved out, and how deep two bodies may overlap.</summary>
    const float EasingSpeed = 4, AllowedOverlap = 0.15f;

    int lastDashFrame = int.MinValue;

    /// <summary>Whether the unit needs room of its own: it has a body, and is not dashing.</summary>
    bool TakesRoom =>
        boneTransform is { entityCollider.Enabled: true } && !IsDead && lastDashFrame < Clock.Frame - 1;

    internal void NoteDashStep() => lastDashFrame = Clock.Frame;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!HasController || !IsOn || !TakesRoom || currentState.IsName("Walk")) return;
        foreach (var other in activeEntities)
            if (other is Unit { monsterGrade: MonsterGrade.eBoss, TakesRoom: true } boss) EaseOutOf(boss);
    }

    void EaseOutOf(Unit boss)
    {
        var away = (Position - boss.Position).Flat;
        float overlap = radius + boss.radius - AllowedOverlap - away.Length();
        if (overlap <= 0) return;

        var direction = away.Normalised == Vector3.Zero ? boss.Placement.Forward : away.Normalised;
        float step = Math.Min(overlap, EasingSpeed * Clock.FrameTime);
        MoveTo(Position + step * direction, sliding: true, step, skipWallCheck: false);
    }
}
