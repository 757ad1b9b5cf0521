namespace Velmora.DevTools;

/// <summary>A camera for test scenes: the mouse turns it round a target, the wheel zooms, Esc quits.</summary>
public sealed class TPSCameraController : Component
{
    /// <summary>The units of mouse movement in a pixel: the sensitivities count in units of ten pixels.</summary>
    const float UnitsPerPixel = 0.1f;

    const float BoostPerNotch = 0.2f;

    /// <summary>ln 0.01: a hundredth of the way is left after one lerp time.</summary>
    const float LogOfRest = -4.605171f;

    [Authored] public Placement cameraTarget = null!;

    /// <summary>The way from the target to the point at which the camera looks, in units.</summary>
    [Authored] public Vector3 offset;

    /// <summary>How far the camera backs away: to 2 ^ boost times the distance at which it was enabled.</summary>
    [Authored] public float boost = 3.5f;

    /// <summary>Seconds in which the camera makes 99 % of a change of distance or zoom.</summary>
    [Authored] public float positionLerpTime = 0.2f;

    /// <summary>Seconds in which the camera makes 99 % of a turn.</summary>
    [Authored] public float rotationLerpTime = 0.01f;

    /// <summary>Degrees of yaw for each unit of mouse movement, by the size of the movement in one frame.</summary>
    [Authored] public Curve mouseSensitivityCurve = new(new Curve.Key(0, 0.5f, 0, 5), new Curve.Key(1, 2.5f, 0, 0));

    /// <summary>Whether the camera looks down when the mouse moves up.</summary>
    [Authored] public bool invertY;

    /// <summary>Degrees of pitch for each unit of mouse movement.</summary>
    [Authored] public float mouseSensitivityFactorY;

    /// <summary>Where the camera is heading, and where it is now.</summary>
    readonly CameraState m_TargetCameraState = new(), m_InterpolatingCameraState = new();

    protected override void OnEnabled()
    {
        float distance = Vector3.Distance(Position, cameraTarget.Position);
        m_TargetCameraState.SetFromTransform(Placement, distance);
        m_InterpolatingCameraState.SetFromTransform(Placement, distance);
        Input.IsPointerLocked = true;
    }

    protected override void OnDisabled() => Input.IsPointerLocked = false;

    protected override void OnFrame()
    {
        if (Input.IsHeld(Key.Escape)) Runtime.Quit();
        FollowMouse();
        m_InterpolatingCameraState.LerpTowards(
            m_TargetCameraState, PartOfWay(positionLerpTime), PartOfWay(rotationLerpTime));
        m_InterpolatingCameraState.UpdateTransform(Placement, cameraTarget.Position + offset);
    }

    void FollowMouse()
    {
        var movement = Input.MouseMovement * UnitsPerPixel * new Vector2(1, invertY ? 1 : -1);
        m_TargetCameraState.yaw += mouseSensitivityCurve.At(movement.Length()) * movement.X;
        m_TargetCameraState.pitch += mouseSensitivityFactorY * movement.Y;
        boost += Input.Wheel * BoostPerNotch;
        m_TargetCameraState.zoom = MathF.Pow(2, boost);
    }

    /// <summary>The part of the remaining way that a frame covers, so that the frame rate doesn't matter.</summary>
    static float PartOfWay(float lerpTime) => lerpTime > 0 ? 1 - MathF.Exp(LogOfRest / lerpTime * Clock.FrameTime) : 1;

    /// <summary>A place of the camera on its orbit. Angles are in degrees.</summary>
    public sealed class CameraState
    {
        public float yaw, pitch, roll, distance, zoom;

        public void SetFromTransform(Placement t, float distance)
        {
            var angles = t.WorldAngles;
            pitch = angles.X;
            yaw = angles.Y;
            roll = angles.Z;
            this.distance = distance;
            zoom = 1;
        }

        public void LerpTowards(CameraState target, float positionLerpPct, float rotationLerpPct)
        {
            yaw = yaw.Toward(target.yaw, rotationLerpPct);
            pitch = pitch.Toward(target.pitch, rotationLerpPct);
            roll = roll.Toward(target.roll, rotationLerpPct);
            distance = distance.Toward(target.distance, positionLerpPct);
            zoom = zoom.Toward(target.zoom, positionLerpPct);
        }

        public void UpdateTransform(Placement t, Vector3 lookPos)
        {
            t.WorldAngles = new(pitch, yaw, roll);
            t.Position = lookPos - t.Forward * distance * zoom;
        }
    }
}
