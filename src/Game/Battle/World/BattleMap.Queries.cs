namespace Velmora.Battle;

/// <summary>Questions about the ground.</summary>
public sealed partial class BattleMap
{
    public enum InValidPosReason { ValidPos, Obstacle, OutOfMap }

    /// <summary>Units above a point at which a probe starts: higher than any wall.</summary>
    const float ProbeHeight = 5;

    static readonly Plane groundPlane = new(Vector3.UnitY, 0);

    public static float GetGroundHeight(Vector3 position) => GetGroundHeight(position, out _);

    /// <summary>The height of the ground below a point; 0 and no collider where there is none.</summary>
    public static float GetGroundHeight(Vector3 position, out Collider? ground)
    {
        bool isHit = Physics.RayHit(DownFrom(position, 0.01f), groundMask, out var hit);
        ground = isHit ? hit.Collider : null;
        return isHit ? hit.Point.Y : 0;
    }

    /// <summary>The point on the ground under a point of the screen; zero when the view misses the ground.</summary>
    public static Vector3 GetGroundPosition(Vector2 screenPosition) =>
        PickGround(screenPosition, out var point) ? point : Vector3.Zero;

    public static bool GetMouseGroundPosition(out Vector3 point) => PickGround(Input.PointerPosition, out point);

    static bool PickGround(Vector2 screenPosition, out Vector3 point)
    {
        point = Vector3.Zero;
        if (Camera.Main is not { } camera) return false;
        if (!camera.ScreenRay(screenPosition).Meets(groundPlane, out var hit)) return false;
        point = hit.Flat;
        return true;
    }

    /// <summary>
    /// Tests the one point that lies a radius ahead in the direction; no direction tests the position.
    /// </summary>
    public static InValidPosReason IsValidPosition(
        Vector3 position, Vector3 direction, float fRadius, bool SkipWallCheck)
    {
        if (BattleScene.IsNewCharDirecting) return InValidPosReason.ValidPos;
        if (instance?.moveArea is not { } area)
        {
            Debug.LogError(instance ? "BattleMap moveArea is null" : "BattleMap instance is null");
            return InValidPosReason.OutOfMap;
        }

        var probe = DownFrom(position + direction.Flat.Normalised * fRadius, ProbeHeight);
        if (!area.RayHit(probe, out _)) return InValidPosReason.OutOfMap;
        bool isBlocked = !SkipWallCheck && Physics.RayHit(probe, wall_water_mask, out _);
        return isBlocked ? InValidPosReason.Obstacle : InValidPosReason.ValidPos;
    }

    /// <summary>
    /// Whether a body may step there: its middle is free, and so is the ground before it on both axes of the step.
    /// </summary>
    public static bool IsValidPos(Vector3 position, Vector3 direction, float fRadius, bool SkipWallCheck) =>
        IsValidPosition(position, direction with { Z = 0 }, fRadius, SkipWallCheck) == InValidPosReason.ValidPos
        && IsValidPosition(position, direction with { X = 0 }, fRadius, SkipWallCheck) == InValidPosReason.ValidPos
        // A step along one axis has tested the middle of the body already.
        && (direction.X == 0 || direction.Z == 0 || MayStandAt(position, SkipWallCheck));

    /// <summary>Whether the point is on the stage and, unless walls are skipped, in no obstacle.</summary>
    public static bool MayStandAt(Vector3 position, bool skipWallCheck = false) =>
        IsValidPosition(position, Vector3.Zero, 0, skipWallCheck) == InValidPosReason.ValidPos;

    /// <summary>The position itself when a unit may stand there, else the nearest free point.</summary>
    public static Vector3 GetNearValidPosition(Vector3 position) =>
        MayStandAt(position) ? position : Navigation.NearestFree(position);

    /// <summary>
    /// Where a straight walk meets a wall or water; else a far point in that direction from the origin.
    /// </summary>
    public static Vector3 GetLinearWalkablePos(Vector3 position, Vector3 direction)
    {
        var way = new Ray(position with { Y = 0.1f }, direction.Flat.Normalised);
        return Physics.RayHit(way, wall_water_mask, out var hit) ? hit.Point : direction.Flat * 1000;
    }

    static Ray DownFrom(Vector3 position, float height) => new(position + Vector3.UnitY * height, -Vector3.UnitY);
}
