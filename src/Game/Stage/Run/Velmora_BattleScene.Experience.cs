using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

// Drops become gold, experience and levels.
public sealed partial class Velmora_BattleScene
{
    /// <summary>Shown on the hero when he gains a level of the run.</summary>
    [Authored] public SceneObject levelupEff = null!;

    /// <summary>Levels for which the player has not chosen an ability yet.</summary>
    public int levelupCount;

    static bool IsRankGame => PlayData.DungeonType == DungeonType.RANKGAME;

    /// <summary>Nobody is paid after the run's end has been reported.</summary>
    void OnDropCollected(StageLoot.Share share)
    {
        if (myUnit is { } hero && !endReport.IsSent) Gain(share, hero);
    }

    void Gain(in StageLoot.Share share, Unit hero)
    {
        var run = PlayData;
        run.stageData.earningGold += share.Gold;
        run.instantAbilityPoint += share.AbilityPoints;

        // After a chapter's boss there is no fight left for a new ability.
        if (!run.IsChapterEnd) run.stageData.rogueLikeExp += share.RunExp;
        if (run.rogueLikeExp >= Tables.roguelikeExp.GetTotalLevelupExp(run.level)) LevelUp(hero);
        IncreaseDBExp(share, 1 + hero.statManager.finalStat.dungeonExpRatio);
    }

    void LevelUp(Unit hero)
    {
        var run = PlayData;
        if (Tables.roguelikeExp.GetLevelupExp(run.level) == 0) return;
        run.stageData.rogueLikeLevel = run.level + 1;
        levelupCount++;
        if (!hero.IsDead) hero.onLevelUp?.Invoke(run.level);
        FXHandler.CreateInstance(levelupEff, hero.Position, parent: hero.Placement);
    }

    static void IncreaseDBExp(in StageLoot.Share share, float factor)
    {
        var run = PlayData;
        int before = run.accountExp;
        run.stageData.accountExp += (int)(factor * share.AccountExp);
        run.stageData.charExp += (int)(factor * share.CharExp);
        GoogleAchievements.Instance.OnAccountExpChange(before, run.accountExp);
    }
}
