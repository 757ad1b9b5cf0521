using Velmora.Data;

namespace Velmora.Ui;

public static class UnlockText
{
    /// <summary>Tells which stage wins the hero. A hero whom no mission brings leaves the text as it is.</summary>
    public static void SetUnlockCondition(this Text label, EHeroType hero)
    {
        var missions = GameInfoManager.Instance.quest.GetRewardHeroMission();
        if (missions.Find(m => m.rewardHero == hero) is not { } mission) return;
        var world = (EWorld)mission.World;
        var chapter = StageInfoManager.ChapterLabel(world, mission.StageNo);
        label.SetKeyFormat("UI_캐릭터획득조건", LocalizedKeyArgs.FromEnum(world), chapter);
    }
}
