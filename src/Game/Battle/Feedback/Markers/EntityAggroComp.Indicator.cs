/*
 * Times how long the hero has walked or idled with active monsters about but no aggro target, then
 * fades in a ground circle of size Radius; any break restarts the wait.
 */
namespace Velmora.Battle;

/// <summary>The circle that tells a hero with nobody in reach how far he would strike.</summary>
public sealed partial class EntityAggroComp
{
    const float IndicatorDelay = 1.5f, IndicatorFadeIn = 0.4f;

    [Authored] public GroundMark? aggroIndicator;

    float accTime;

    public bool IsShowIndicator =>
        entityOwner.HasController
        && !IsExistAggroEntity
        && entityOwner.currentState.IsWalkOrIdle()
        && Entity.HasActiveMonsters();

    void UpdateIndicator()
    {
        if (aggroIndicator is null) return;
        accTime = IsShowIndicator ? accTime + Clock.FrameTime : 0;
        // At accTime 1.7 this is 0.2, so fill is 0.2 and opacity 0.5.
        float shownFor = accTime - IndicatorDelay;
        aggroIndicator.Enabled = shownFor > 0;
        if (shownFor <= 0) return;

        aggroIndicator.halfWidth = Radius;
        aggroIndicator.Set("_Fill", shownFor % 1);
        aggroIndicator.Set("_Color", Colour.White with { A = Math.Min(1, shownFor / IndicatorFadeIn) });
    }
}
