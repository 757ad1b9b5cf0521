namespace Velmora.Battle;

/// <summary>Marks a healing pickup that lies in the stage: a won stage waits until it is gone.</summary>
public sealed class BattleHealingField : Component
{
    protected override void OnEnabled() => BattleScene.etcDrops++;

    protected override void OnDisabled() => BattleScene.etcDrops--;
}
