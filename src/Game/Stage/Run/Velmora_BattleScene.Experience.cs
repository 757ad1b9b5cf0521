using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

// Drops fly to the hero and become gold, experience and levels.
public sealed partial class Velmora_BattleScene : IDropOwner
{
    /// <summary>Seconds between two drops' starts, and between the first and the last.</summary>
    const float DropGap = 0.01f, AllDropGaps = 0.2f;

    /// <summary>What a rank game's coin is worth.</summary>
    static readonly StageLoot.Share rankCoin = new(Gold: 0, RunExp: 20, AbilityPoints: 0, AccountExp: 10, CharExp: 10);

    /// <summary>Shown on the hero when he gains a level of the run.</summary>
    [Authored] public SceneObject levelupEff = null!;

    /// <summary>Levels for which the player has not chosen an ability yet.</summary>
    public int levelupCount;

    /// <summary>None until the stage is won, and in a rank game.</summary>
    StageLoot? loot;

    static bool IsRankGame => PlayData.DungeonType == DungeonType.RANKGAME;

    /// <summary>In a rank game coins don't wait for the end of the stage.</summary>
    void IDropOwner.OnLanded(Drop drop)
    {
        if (IsRankGame) GatherExp(drop);
    }

    void GatherExp(Drop coin)
    {
        if (myUnit is { } hero) coin.FlyTo(hero, Chance.Between(DropGap, AllDropGaps));
    }

    /// <summary>Sends all drops of the won stage flying.</summary>
    void GatherDropEff()
    {
        if (IsRankGame || goldEffects.Count == 0) return;
        var hero = myUnit!;
        loot = new(BattleMap.stageInfo ?? new(), goldEffects.Count, hero.statManager.finalStat.dungeonGoldRatio);

        float gap = Math.Min(DropGap, AllDropGaps / goldEffects.Count);
        for (int i = 0; i < goldEffects.Count; i++)
        {
            if (goldEffects[i].Item is { } item) PlayData.stageData.dropItems.Add(item);
            goldEffects[i].OrNone()?.FlyTo(hero, (i + 1) * gap);
        }
    }

    /// <summary>Whatever has become of them, the player is paid.</summary>
    void CollectRemainingDrops()
    {
        while (goldEffects.Count > 0) Collect(goldEffects[^1]);
    }

    void IDropOwner.OnArrived(Drop drop) => Collect(drop);

    void Collect(Drop drop)
    {
        if (!goldEffects.Remove(drop)) return;
        drop.Recycle();
        if (myUnit is { } hero && !endReport.IsSent) Gain(loot?.Next() ?? rankCoin, hero);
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
