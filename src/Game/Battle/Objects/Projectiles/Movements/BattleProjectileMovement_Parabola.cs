namespace Velmora.Battle;

/// <summary>Flies in an arc, a cubic Bézier curve, to where the destination was at the start.</summary>
sealed class BattleProjectileMovement_Parabola : BattleProjectileMovement
{
    const float SinkingSpeed = 9.8f, ShortestWay = 0.01f;

    Vector3 p0, p1, p2, p3;
    float fDistance, lastTimePos;

    protected override void Begin()
    {
        p0 = transform.Position;
        p3 = GetTargetPosition();
        p1 = Vector3.Lerp(p0, p3, 0.49f) with { Y = projectileInfo.parabolaMaxHeight };
        p2 = Vector3.Lerp(p0, p3, 0.51f) with { Y = projectileInfo.parabolaMaxHeight };
        fDistance = Math.Max((p3 - p0).Flat.Length(), ShortestWay);
        lastTimePos = 0;
        groundCollisionEnabled = false;
        if (projectileInfo.showDestPosCircle) ShowCircle(p3);
    }

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        if (moveEnd) return projectileInfo.groundCollisionDestory ? Sinking() * deltaTime : Vector3.Zero;

        float atLeast = lastTimePos + Slowest / fDistance * deltaTime;
        lastTimePos = Math.Min(1, Math.Max(atLeast, MeanSpeed(moveTime) * moveTime / fDistance));
        moveEnd = lastTimePos == 1;
        FillCircle(lastTimePos);

        var step = Bezier.Cubic(p0, p1, p2, p3, lastTimePos) - position;
        groundCollisionEnabled = step.Y <= 0 || moveEnd;
        return step;
    }

    float Slowest => Math.Max(1, Math.Min(projectileInfo.minSpeed, projectileInfo.initialSpeed));

    float MeanSpeed(float moveTime)
    {
        float speed = projectileInfo.initialSpeed * (1 + projectileInfo.accelationSpeed * moveTime);
        float fastest = Math.Max(projectileInfo.maxSpeed, projectileInfo.initialSpeed);
        return Math.Max(Slowest, Math.Min(speed, fastest));
    }

    /// <summary>
    /// The speed past the arc's end: the projectile keeps its pace over the ground, and sinks until the ground ends it.
    /// </summary>
    Vector3 Sinking() => (3 * (p3 - p2) * (projectileInfo.initialSpeed / fDistance)) with { Y = -SinkingSpeed };
}
