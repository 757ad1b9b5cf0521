namespace Velmora.Battle;

/// <summary>A healing pickup in the stage. A won stage waits until it is gone.</summary>
public class BattleHealingField : Component
{
    static readonly List<BattleHealingField> pending = [];

    /// <summary>How many of them there are.</summary>
    public static int Count => pending.Count;

    protected override void OnEnabled() => pending.Add(this);

    protected override void OnDisabled() => pending.Remove(this);
}
