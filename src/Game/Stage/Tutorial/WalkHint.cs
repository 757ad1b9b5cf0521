using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The tutorial's first hint. It goes when the player has steered his hero for a moment.</summary>
public sealed class WalkHint : Component
{
    /// <summary>Seconds of walking after which the hint goes. Pauses between them don't matter.</summary>
    [Authored] public float enough = 1;

    float walked;

    protected override void OnFrame()
    {
        if (BattleScene.Instance?.myUnit is not { } hero || hero.InputDir == Vector3.Zero) return;
        walked += Clock.FrameTime;
        Object.Active = walked < enough;
    }
}
