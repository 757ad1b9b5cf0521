using Velmora.Data;

namespace Velmora.Ui;

public static class UnlockText
{
    /// <summary>
    /// Says at which level of a hero something opens. It names him, since a level without a name is that of the run.
    /// </summary>
    public static LocalizedKeyArgs AtHeroLevel(EHeroType hero, int level) =>
        new([LocalizedKeyArgs.FromEnum(hero), new("레벨.숫자", level)]);

    /// <summary>Tells which stage wins the hero. A hero whom no mission brings leaves the text as it is.</summary>
    public static void SetUnlockCondition(this Text label, EHeroType hero)
    {
        var missions = GameInfoManager.Instance.quest.GetRewardHeroMission();
        if (missions.Find(m => m.rewardHero == hero) is not { } mission) return;
        var chapter = new Chapter(EDifficulty.eNormal, (EWorld)mission.World, mission.StageNo);
        label.SetKeyFormat("UI_캐릭터획득조건", LocalizedKeyArgs.FromEnum(chapter.World), chapter.Label);
    }
}
