namespace Velmora.Battle;

/// <summary>A skill that follows the running one.</summary>
[ContentKind]
public sealed class ComboInfo
{
    public enum EComboInput { None, Up, Down, Right, Left, Tap, DoubleTap }

    /// <summary>The input that chooses it; None follows by itself.</summary>
    [Authored] public EComboInput comboInput;

    /// <summary>The input counts until this many seconds into the running skill.</summary>
    [Authored] public float InputEnd;

    /// <summary>It starts this many seconds into the running skill, whatever that clip's speed.</summary>
    [Authored] public float ActionTime;

    /// <summary>It starts as soon as it is chosen.</summary>
    [Authored] public bool ForceSkipCurrentSkill;

    /// <summary>Aimed at the unit's current target, or at its own position.</summary>
    [Authored] public BattleSkillAsset skillAsset = null!;
}
