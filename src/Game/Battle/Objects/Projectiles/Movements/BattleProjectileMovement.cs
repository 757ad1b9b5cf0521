namespace Velmora.Battle;

/// <summary>
/// The path of one kind of projectile. It only proposes steps: the projectile takes them as far as walls and ground
/// allow. Movements are pooled, so <see cref="Begin"/> sets every field that its kind reads.
/// </summary>
public abstract class BattleProjectileMovement
{
    static readonly Stack<BattleProjectileMovement>[] spare =
        [.. Enum.GetValues<ProjectileMoveType>().Select(_ => new Stack<BattleProjectileMovement>())];

    BattleProjectile projectile = null!;
    Held<ProjectileCircleIndicator> circleIndicator;

    static BattleProjectileMovement() => Reusable.Forgetting += () => Array.ForEach(spare, idle => idle.Clear());

    /// <summary>The projectile has come to the end of its path.</summary>
    public bool moveEnd { get; protected set; }

    /// <summary>The ground can stop the projectile at this moment.</summary>
    public bool groundCollisionEnabled { get; protected set; }

    protected ProjectileInfo projectileInfo { get; private set; } = null!;
    protected Placement transform => projectile.Placement;
    protected Entity user => projectile.skillUseData.activatorEntity;

    /// <summary>
    /// Begins the movement of a projectile where it is, in the
    /// direction that it faces. None for a kind that stays where it is.
    /// </summary>
    public static BattleProjectileMovement? Start(BattleProjectile projectile)
    {
        var info = projectile.projectileInfo;
        if (!spare[(int)info.moveType].TryPop(out var movement)) movement = Make(info.moveType);
        if (movement is null) return null;
        movement.projectile = projectile;
        movement.projectileInfo = info;
        movement.moveEnd = false;
        movement.groundCollisionEnabled = true;
        movement.Begin();
        return movement;
    }

    /// <summary>Fills the pools until so many movements of each kind are idle.</summary>
    internal static void Reserve(int count)
    {
        foreach (var kind in Enum.GetValues<ProjectileMoveType>())
            while (spare[(int)kind].Count < count && Make(kind) is { } made) spare[(int)kind].Push(made);
    }

    static BattleProjectileMovement? Make(ProjectileMoveType kind) => kind switch
    {
        ProjectileMoveType.TargetMove => new BattleProjectileMovement_TargetMove(),
        ProjectileMoveType.Move => new BattleProjectileMovement_Dir(),
        ProjectileMoveType.TargetBullet or ProjectileMoveType.TargetChainMove => new BattleProjectileMovement_Lerp(),
        ProjectileMoveType.HomingArrow => new BattleProjectileMovement_Homing(),
        ProjectileMoveType.FreeFall => new BattleProjectileMovement_FreeFall(),
        ProjectileMoveType.Parabola => new BattleProjectileMovement_Parabola(),
        ProjectileMoveType.SinWave => new BattleProjectileMovement_SinWave(),
        ProjectileMoveType.HoverMissile => new BattleProjectileMovement_HoverMissile(),
        ProjectileMoveType.GuideMissile => new BattleProjectileMovement_GuideMissile(),
        _ => null,
    };

    /// <summary>Returns the movement to its pool; it must not be used afterwards.</summary>
    public void DestoryProcess()
    {
        RemoveCircle();
        spare[(int)projectileInfo.moveType].Push(this);
    }

    protected virtual void Begin() { }

    /// <summary>
    /// The step that the projectile takes from this position, in the time that ends at <paramref name="moveTime"/>.
    /// </summary>
    public abstract Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime);

    /// <summary>Turns the projectile for a step.</summary>
    public virtual void Look(Vector3 step, float moveTime)
    {
        if (step != Vector3.Zero) transform.Forward = step;
    }

    // ---- the circle where it will come down ----

    protected void ShowCircle(Vector3 point)
    {
        float size = projectileInfo.destPosCircleSize;
        float diameter = size == 1 ? projectileInfo.Width : size;
        circleIndicator = TimeScriptIndicatorManager.ShowCircle(new(point, diameter / 2), user);
    }

    protected void FillCircle(float part) => circleIndicator.OrNone()?.SetFill(part);

    protected void RemoveCircle()
    {
        circleIndicator.OrNone()?.Remove();
        circleIndicator = default;
    }

    // ---- for the kinds ----

    protected Vector3 GetTargetPosition() => projectile.GetTargetPosition();

    /// <summary>The length of a step, at the speed of its middle: so the sum is the same at any frame rate.</summary>
    protected float Stride(float moveTime, float deltaTime) =>
        projectileInfo.Speed(Middle(moveTime, deltaTime)) * deltaTime;

    protected static float Middle(float moveTime, float deltaTime) => moveTime - deltaTime / 2;

    /// <summary>A step along the way, but not beyond its end.</summary>
    protected static Vector3 Along(Vector3 way, float stride) => way.Length() <= stride ? way : way.Normalised * stride;

    protected static Vector3 Turned(Vector3 direction, float degrees) =>
        degrees == 0 ? direction : Vector3.Transform(direction, Angles.FromYaw(degrees));

    /// <summary>The projectile's forward, turned toward a direction by at most that many degrees.</summary>
    protected Vector3 SteeredToward(Vector3 direction, float degrees)
    {
        var rotation = transform.Rotation.TurnedToward(Angles.Looking(direction, Vector3.UnitY), degrees);
        return Vector3.Transform(Vector3.UnitZ, rotation);
    }
}
