using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The health of all bosses of a stage together, at the top of the screen while one of them lives.</summary>
public sealed class BossBar : Component
{
    /// <summary>All that is seen of it.</summary>
    [Authored] public SceneObject bossHP = null!;

    [Authored] public TrailingBar slideBossHP = null!;

    /// <summary>The name of the first boss.</summary>
    [Authored] public Text bossName = null!;

    readonly List<Entity> bosses = [];
    float sumBossHP;

    public void Add(Entity boss)
    {
        if (GetBossHPRate() == 0)
        {
            bosses.Clear();
            sumBossHP = 0;
            bossName.SetKey($"{boss.GetRealtimeStatName()}_Name");
        }
        bosses.Add(boss);
        sumBossHP += boss.statManager.MaxHP;
        slideBossHP.Jump(GetBossHPRate());
    }

    /// <summary>0 without a boss.</summary>
    public float GetBossHPRate()
    {
        float left = 0;
        foreach (var boss in bosses)
            if (Entity.IsActiveEntity(boss)) left += boss.statManager.hp;
        return left > 0 ? left / sumBossHP : 0;
    }

    protected override void OnLate()
    {
        slideBossHP.Value = GetBossHPRate();
        bossHP.Active = slideBossHP.Value > 0;
    }
}
