using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The devil, who waits before the gate and offers one bargain.</summary>
public sealed class Velmora_DevilShop : Component
{
    /// <summary>The effect that is shown where the devil appears.</summary>
    [Authored] public SceneObject? fxGate;

    [Authored] public SpotFigure figure = null!;

    bool used;

    public void Show()
    {
        FXHandler.CreateInstance(fxGate, Position + Vector3.UnitY * 0.1f, 1, Placement, applyParentFoward: true);
        figure.Appear();
    }

    protected override void OnStarted() => Object.ChangeLayerAll(Object.Layer);

    protected override void OnTriggerEntered(Collider other)
    {
        if (used || other.Object.Get<BoneTransform>() is null) return;
        used = true;
        figure.Leave();
        FXHandler.LetGoOfAllBelow(Object);
        Object.Active = false;
        Velmora_BattleScene.Instance?.ShowAbiltySelectFromDevil();
    }
}
