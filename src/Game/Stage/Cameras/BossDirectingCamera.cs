using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// A close-up that takes the place of the follow camera while it is on. It keeps its place in its parent,
/// and shakes with the battle.
/// </summary>
public sealed class BossDirectingCamera : Component
{
    Vector3 initialPos;

    static SceneObject? FollowCamera => Velmora_BattleScene.Instance?.flowCamera.OrNone()?.Object;

    protected override void OnCreated()
    {
        initialPos = Placement.LocalPosition;
        CameraShake.SetValues(Vector3.Zero, 0, shakeNow: false);
    }

    protected override void OnEnabled() => FollowCamera.SetVisible(false);

    protected override void OnDisabled() => FollowCamera.SetVisible(true);

    protected override void OnLate() => Placement.LocalPosition = initialPos + CameraShake.GetCurForce();
}
