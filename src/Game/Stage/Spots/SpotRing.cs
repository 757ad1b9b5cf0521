namespace Velmora.Stage;

/// <summary>
/// Lets a spot reach farther when the fight is over. Until then it serves only who touches the figure itself, so that
/// nobody stumbles into an offer. When the ring opens, it also serves a hero who stands in it already.
/// </summary>
public sealed class SpotRing : Component
{
    /// <summary>The spot's trigger, which is as wide as the figure at first.</summary>
    [Authored] public SphereCollider reach = null!;

    /// <summary>The radius that the spot's trigger has after the fight, in units.</summary>
    [Authored] public float radius = 1.5f;

    /// <summary>The mark that shows the ring on the ground; none = the ring can't be seen.</summary>
    [Authored] public SceneObject? mark;

    protected override void OnFrame()
    {
        if (Velmora_BattleScene.Instance is not { IsWinSettled: true }) return;
        reach.Radius = radius;
        mark.SetVisible(true);
        Enabled = false;
    }
}
