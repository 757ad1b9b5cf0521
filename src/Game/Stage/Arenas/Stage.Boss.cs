namespace Velmora.Stage;

// The boss's entrance.
public sealed partial class Stage
{
    /// <summary>Starts the boss's entrance skill and the close-up. Whoever calls it deactivates the close-up.</summary>
    public void PlayBossDirecting()
    {
        if (!bossEntity || !containerBossCam) return;
        bossEntity.skillManager.ExcuteBossDirectingSkill();
        containerBossCam.Active = true;
        containerBossCam.Get<BossIntroduction>()?.Present(bossEntity);
    }
}
