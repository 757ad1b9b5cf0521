using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The health of all bosses of a stage together, at the top of the screen while one of them lives.</summary>
public sealed class BossBar : Component
{
    /// <summary>The object with all that is seen of the bar.</summary>
    [Authored] public SceneObject bossHP = null!;

    [Authored] public TrailingBar slideBossHP = null!;
    [Authored] public Text bossName = null!, percent = null!;

    /// <summary>How much of their health the bosses have left together, from 0 to 1.</summary>
    /// <param name="sumBossHP">The sum of their health when they came.</param>
    public static float RateOf(List<Entity> bosses, float sumBossHP)
    {
        float left = 0;
        foreach (var boss in bosses)
            if (Entity.IsActiveEntity(boss)) left += boss.statManager.hp;
        return sumBossHP > 0 ? left / sumBossHP : 0;
    }

    /// <param name="first">The boss whose name it takes when it appears.</param>
    /// <param name="rate">How full the bar is, from 0 to 1; 0 hides it.</param>
    public void Show(Entity? first, float rate)
    {
        bool appears = rate > 0 && !bossHP.Active;
        bossHP.Active = rate > 0;
        if (appears)
        {
            if (first) bossName.SetKey($"{first.GetRealtimeStatName()}_Name");
            slideBossHP.Jump(rate);
        }
        slideBossHP.Value = rate;
        percent.ShowNumber((int)MathF.Ceiling(100 * slideBossHP.Value), after: "%");
    }
}
