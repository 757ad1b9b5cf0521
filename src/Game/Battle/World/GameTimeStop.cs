/*
 * Holds an endless request of factor 0 at the GameTimeManager between enabling and disabling.
 */
namespace Velmora.Battle;

/// <summary>Freezes the whole game while it is enabled.</summary>
public sealed class GameTimeStop : Component
{
    /// <summary>
    /// Its Id lets OnDisabled end this request alone.
    /// </summary>
    TimeScaleData timeScaleData;

    protected override void OnEnabled() =>
        timeScaleData = GameTimeManager.Instance.ChangeTimeScale(GameTimeManager.Endless, 0);

    protected override void OnDisabled()
    {
        if (GameTimeManager.HasInstance()) GameTimeManager.Instance.RemoveTimeScale(timeScaleData);
    }
}
