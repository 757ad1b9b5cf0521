namespace Velmora.Battle;

/// <summary>A skill that follows the running one.</summary>
[ContentKind]
public sealed class ComboInfo
{
    public enum EComboInput { None, Up, Down, Right, Left, Tap, DoubleTap }

    /// <summary>The player's input that chooses this follow-up; None = it follows by itself.</summary>
    [Authored] public EComboInput comboInput;

    /// <summary>Seconds into the running skill until which the input counts.</summary>
    [Authored] public float InputEnd;

    /// <summary>Seconds into the running skill at which the follow-up starts, at any speed of its clip.</summary>
    [Authored] public float ActionTime;

    /// <summary>The follow-up starts as soon as it is chosen, without waiting for ActionTime.</summary>
    [Authored] public bool ForceSkipCurrentSkill;

    /// <summary>The skill that follows. It is aimed at the unit's current target, or at its own position.</summary>
    [Authored] public BattleSkillAsset skillAsset = null!;
}
