using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>Fits the close-up and the name banner of a boss's entrance to the boss.</summary>
public sealed class BossIntroduction : Component
{
    /// <summary>The object that carries the camera. It is authored for a figure that is 1 unit high.</summary>
    [Authored] public Placement rig = null!;

    [Authored] public Text bossName = null!;
    [Authored] public Animator banner = null!;

    /// <summary>The least height for which the camera is placed: closer, a squat boss would lose his flanks.</summary>
    [Authored] public float leastHeight = 3.4f;

    public void Present(Entity boss)
    {
        rig.Position = boss.Position;
        rig.LocalScale = new(Math.Max(leastHeight, boss.boneTransform?.FigureHeight ?? 0));
        bossName.SetKey($"{boss.GetRealtimeStatName()}_Name");
        banner.Play("Boss_Directing_Start");
    }
}
