namespace Velmora.Battle;

/// <summary>Content that builds something at its first use, and can do so while the fight loads instead.</summary>
public interface IWarmsUp
{
    /// <summary>Called by <see cref="BattleWarmUp"/>, perhaps more than once.</summary>
    void WarmUp();
}
