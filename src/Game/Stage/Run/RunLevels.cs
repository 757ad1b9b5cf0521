using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

/// <summary>
/// What drops bring to the run: gold, experience and levels. For each new level the player chooses an ability. Choices
/// that are still open belong to the run, and come along to the next stage or the next start.
/// </summary>
/// <param name="levelupEff">The effect that is shown on the hero when he gains a level.</param>
public sealed class RunLevels(Velmora_AbilitySelect panel, SceneObject levelupEff)
{
    /// <summary>The level of which the player has seen the beginning.</summary>
    int shownLevel = PlayData.level;

    /// <summary>Levels for which the player has not chosen an ability yet.</summary>
    public int levelupCount { get => Choices.Open; set => Choices.won = Choices.made + value; }

    static ChoiceCount Choices => PlayData.levelChoices;

    static GameInfoManager Tables => GameInfoManager.Instance;
    static StagePlayData PlayData => GameDataManager.Instance.data.playData;

    // ---- gaining ----

    public void Gain(in StageLoot.Share share, Unit hero)
    {
        var run = PlayData;
        run.stageData.earningGold += share.Gold;
        run.instantAbilityPoint += share.AbilityPoints;
        run.stageData.rogueLikeExp += share.RunExp;
        if (run.rogueLikeExp >= Tables.roguelikeExp.GetTotalLevelupExp(run.level)) LevelUp();
        IncreaseDBExp(share, 1 + hero.statManager.finalStat.dungeonExpRatio);
    }

    static void LevelUp()
    {
        var run = PlayData;
        if (Tables.roguelikeExp.GetLevelupExp(run.level) == 0) return;
        run.stageData.rogueLikeLevel = run.level + 1;
        Choices.won++;
    }

    /// <summary>Celebrates each level whose experience has reached the hero.</summary>
    /// <param name="expOnItsWay">The part of the run's experience that is still on its way.</param>
    public void ShowLevelUps(Unit hero, long expOnItsWay)
    {
        for (int level = PlayData.LevelBefore(expOnItsWay); shownLevel < level;)
        {
            shownLevel++;
            if (!hero.IsDead) hero.onLevelUp?.Invoke(shownLevel);
            FXHandler.CreateInstance(levelupEff, hero.Position, parent: hero.Placement);
        }
    }

    static void IncreaseDBExp(in StageLoot.Share share, float factor)
    {
        var run = PlayData;
        int before = run.accountExp;
        run.stageData.accountExp += (int)(factor * share.AccountExp);
        run.stageData.charExp += (int)(factor * share.CharExp);
        GoogleAchievements.Instance.OnAccountExpChange(before, run.accountExp);
    }

    // ---- choosing ----

    /// <summary>
    /// Drops the choices that are left. Call it when no fight is left in which a new ability could be used.
    /// </summary>
    public void ForgetChoices() => Choices.Forget();

    /// <summary>Offers one choice after the other, until each level has had its own.</summary>
    public IEnumerator<Wait?> Update_AbilitySelectFromLevelUp()
    {
        while (levelupCount > 0)
        {
            OfferNext();
            yield return null;
        }
    }

    /// <summary>Offers the next choice, unless one is open or none is left.</summary>
    public void OfferNext()
    {
        if (levelupCount > 0 && !panel.IsOpen) panel.Offer(AbilitySelectType.eLevelUp, () => Choices.Make());
    }
}
