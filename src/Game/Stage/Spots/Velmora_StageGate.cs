using Velmora.Battle;

namespace Velmora.Stage;

using static Velmora.Stage.Velmora_Stage_Bounus_Collider;

/// <summary>The way to the next stage. It is inactive until the stage is won.</summary>
public sealed class Velmora_StageGate : Component
{
    /// <summary>The effect that is shown when the gate opens.</summary>
    [Authored] public SceneObject? fxGate;

    bool bEnter, bDone;

    public void ShowGate()
    {
        if (Object.IsActive) return;
        Object.Active = true;
        FXHandler.CreateInstance(fxGate, Position, 1, Placement, applyParentFoward: true);
    }

    protected override void OnTriggerEntered(Collider other) => bEnter |= other.Object.Layer == NameToLayer.Player;

    protected override void OnLate()
    {
        // The devil stands so near that the hero may reach the gate while the bargain is still on the table.
        if (!bEnter || bDone || SpotFigure.IsPanelOpen) return;
        if (enabledStageBonus is [var pending, ..]) pending.ForceExcute();
        else
        {
            bDone = true;
            Velmora_BattleScene.Instance?.OnGotoNextStage();
        }
    }
}
