using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>Fits the close-up and the name banner of a boss's entrance to the boss.</summary>
public sealed class BossIntroduction : Component
{
    /// <summary>Carries the camera; authored for a figure that is 1 high.</summary>
    [Authored] public Placement rig = null!;

    [Authored] public Text bossName = null!;
    [Authored] public Animator banner = null!;

    /// <summary>A squat boss is framed as if he were this high, or his flanks would be cut off.</summary>
    [Authored] public float leastHeight = 3.4f;

    public void Present(Entity boss)
    {
        rig.Position = boss.Position;
        rig.LocalScale = new(Math.Max(leastHeight, boss.boneTransform?.FigureHeight ?? 0));
        bossName.SetKey($"{boss.GetRealtimeStatName()}_Name");
        banner.Play("Boss_Directing_Start");
    }
}
