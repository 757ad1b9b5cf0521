namespace Velmora.Battle;

/// <summary>The unit's model: its size, bones, facing and animation.</summary>
public abstract partial class Entity
{
    /// <summary>Degrees a second for a turn that is as good as immediate.</summary>
    public const float QuickTurn = 1080;

    /// <summary>Turning speeds are tuned as one physics step's worth in each of 60 frames a second.</summary>
    const float TurnTimeFactor = Clock.PhysicsStep * 60;

    /// <summary>Layers of avoidance. Monsters walk round everybody; heroes and pets round nobody.</summary>
    const int PlayerSide = 1, MonsterSide = 4;

    static readonly PerRun<Vector3> mainCameraForward = new();

    int statCaclNo = -1;
    float scaleVelocity;
    float? scaleGoal;

    /// <summary>The factor of the unit's walking speed.</summary>
    public float moveSpeedFactor = 1;

    public BoneTransform? boneTransform { get; private set; }

    /// <summary>The animator of the unit's model.</summary>
    public Animator? animator { get; private set; }

    /// <summary>The radius of the unit's body in the world.</summary>
    public float radius { get; private set; } = 1;
    public float fHeight { get; private set; } = 1;

    /// <summary>
    /// Whether the unit has a body that can be hit and touched. It counts while the unit lives and is not hidden.
    /// </summary>
    public bool HasBody => entityType != EntityType.ePet;

    /// <summary>The height at which the unit's head ends. Health bars and numbers stand above it.</summary>
    public float HeadHeight => boneTransform is { } model ? model.initLocalPos.Y + model.FigureHeight : fHeight;

    /// <summary>The part of the camera's view in which the unit is seen, from 0 to 1.</summary>
    /// <param name="ground">Units of ground beside and before its feet that belong to it.</param>
    /// <param name="air">Units above its head that belong to it.</param>
    public Rect PlaceInView(Camera camera, float ground, float air)
    {
        var low = Position - new Vector3(ground, 0, ground);
        var high = Position + new Vector3(ground, HeadHeight + air, 0);
        return Rect.Between(camera.WorldToView(low).AsVector2(), camera.WorldToView(high).AsVector2());
    }

    public float entityScale { get; private set; } = 1;

    /// <summary>
    /// The point where effects on the unit appear: pulled toward the camera, so that its body does not hide them.
    /// </summary>
    public Vector3 hitEffPosition
    {
        get
        {
            if (mainCameraForward.Value == Vector3.Zero && Camera.Main is { } camera)
                mainCameraForward.Value = camera.Placement.Forward;
            return Position - 2 * mainCameraForward.Value;
        }
    }

    void InitBody()
    {
        boneTransform = Object.GetBelow<BoneTransform>(inactiveToo: true);
        boneTransform?.Init(this);
        animator = boneTransform?.kAnimator;

        rvoController = Object.Get<AvoidanceAgent>();
        rvoController?.layer = IsMonster ? MonsterSide : PlayerSide;
        rvoController?.avoids = IsMonster ? PlayerSide | MonsterSide : 0;

        _CalcRadius();
        _StatToAnimParam();
    }

    // ---- bones ----

    /// <summary>The place of a bone; that of the unit itself when it has no model.</summary>
    public Placement GetBoneTransform(BoneTransform.BoneType bone) =>
        boneTransform.OrNone()?.GetBoneTransform(bone) ?? Placement;

    public void SetVisible(bool IsVisible, bool IsEnableCollider)
    {
        boneTransform?.SetVisible(IsVisible);
        shadow?.Show(IsVisible);
        boneTransform?.SetEnableCollider(IsEnableCollider);
    }

    // ---- size ----

    /// <summary>Makes the model larger or smaller; 1 is its authored size.</summary>
    public void ChangeScale(float fFactor, bool immediate)
    {
        scaleGoal = immediate ? null : fFactor;
        scaleVelocity = 0;
        if (immediate) ApplyScale(fFactor);
    }

    void StepScale()
    {
        if (scaleGoal is not { } goal || timeScale <= 0) return;
        float smoothTime = 3 * fixedDeltaTime;
        float factor = entityScale.SmoothedToward(goal, ref scaleVelocity, smoothTime, Clock.FrameTime);
        bool hasArrived = Math.Abs(factor - goal) < 0.001f;
        ApplyScale(hasArrived ? goal : factor);
        if (hasArrived) scaleGoal = null;
    }

    void ApplyScale(float factor)
    {
        if (!boneTransform) return;
        entityScale = factor;
        boneTransform.SetScale(factor);
        FitShadow();
        _CalcRadius();
    }

    void _CalcRadius()
    {
        if (boneTransform is { entityCollider: not null } model)
        {
            radius = model.BodyRadius;
            fHeight = model.BodyHeight;
        }
        if (rvoController) rvoController.radius = radius;
    }

    // ---- facing ----

    /// <summary>Turns toward a point, about the vertical axis only.</summary>
    /// <param name="maxDegrees">The most degrees a second, unless the turn is immediate.</param>
    public virtual void Look(Vector3 worldPosition, bool bImmediate = true, float maxDegrees = QuickTurn)
    {
        var direction = (worldPosition - Position).Flat;
        float allowed = bImmediate ? 180 : maxDegrees * Clock.FrameTime * TurnTimeFactor;
        Placement.Rotation = RotateTowards(direction, allowed);
    }

    /// <summary>The unit's rotation, turned toward a direction by at most that many degrees.</summary>
    public Quaternion RotateTowards(Vector3 direction, float maxDegrees) =>
        direction.Normalised == Vector3.Zero
            ? Placement.Rotation
            : Placement.Rotation.TurnedToward(Angles.Looking(direction, Vector3.UnitY), maxDegrees);

    // ---- animation ----

    /// <summary>Starts an animator state and returns its length in seconds; 0 without an animator.</summary>
    public float ChangeAnimation(string name)
    {
        // Seconds into the clip at which it starts, so that the first pose already shows in this frame.
        const float HeadStart = 0.01f;
        if (!animator) return 0;
        boneTransform?.ResetPose();
        animator.Play(name, from: HeadStart);
        animator.Advance(HeadStart);
        return animator.State().Length;
    }

    void _StatToAnimParam()
    {
        if (statManager.statCalcNo == statCaclNo || !animator) return;
        animator.SetFloat("baseAttackSpeed", statManager.attackSpeed);
        animator.SetFloat("moveSpeed", statManager.moveMotionSpeed);
        statCaclNo = statManager.statCalcNo;
    }
}
