using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Tosses a pickup in one arc, which stops short of walls and water. Time fields don't slow it.</summary>
public sealed class ItemDropMovement : Component
{
    const float LandingHeight = 0.2f;

    /// <summary>The height above the ground at which the shadow has shrunk to half its size.</summary>
    const float HalfShadowHeight = 5;

    /// <summary>Units a second along the ground.</summary>
    [Authored] public float moveSpeed = 1;

    /// <summary>Units a second upward at the start of the toss.</summary>
    [Authored] public float initialSpeedY = 10;

    /// <summary>Units a second by which the upward speed falls in each second.</summary>
    [Authored] public float gravity = 9.8f;

    /// <summary>The pickup's shadow, which shrinks as the pickup rises.</summary>
    [Authored] public GroundMark? shadow;

    /// <summary>Where the pickup is tossed; a direction shorter than 1 tosses it less far.</summary>
    public Vector3 initDir = Vector3.UnitX;

    /// <summary>The item that the pickup stands for; none for gold and orbs.</summary>
    public DB_Item? itemData;

    /// <summary>Called once, when the pickup has landed.</summary>
    public Action<ItemDropMovement>? onComplete;

    Vector3 endPos;
    float moveTime, shadowWidth;
    bool isFlying;

    protected override void OnCreated() => shadowWidth = shadow?.halfWidth ?? 0;

    /// <summary>A drop that is gathered early stays where it is.</summary>
    protected override void OnDisabled() => isFlying = false;

    /// <summary>Tosses the pickup in any direction.</summary>
    /// <param name="item">The item that it stands for; none for gold and orbs.</param>
    /// <param name="landed">Called once, when the pickup has landed.</param>
    public void Toss(DB_Item? item, Action<ItemDropMovement> landed)
    {
        var way = Chance.InDisc();
        initDir = new(way.X, 0, way.Y);
        itemData = item;
        onComplete = landed;
        Enabled = true;
        StartMove();
    }

    public void StartMove()
    {
        isFlying = true;
        moveTime = 0;
        endPos = BattleMap.GetLinearWalkablePos(Position, initDir).Flat;
    }

    protected override void OnFrame()
    {
        if (!isFlying) return;
        float deltaTime = Clock.FrameTime;

        // The speed in the middle of the frame gives the same arc at every frame rate.
        float speedY = initialSpeedY - gravity * (moveTime + deltaTime / 2);
        float height = Position.Y + speedY * deltaTime;
        moveTime += deltaTime;
        if (speedY < 0 && height < LandingHeight)
        {
            Land();
            return;
        }

        var next = Position.Flat + initDir * moveSpeed * deltaTime;
        bool isPastEnd = Vector3.Dot(endPos - next, initDir) < 0;
        Position = (isPastEnd ? Position : next) with { Y = height };
        shadow?.halfWidth = shadowWidth * (1 - Math.Min(1, (height - LandingHeight) / HalfShadowHeight) / 2);
    }

    void Land()
    {
        var tell = onComplete;
        isFlying = false;
        onComplete = null;
        tell?.Invoke(this);
    }
}
