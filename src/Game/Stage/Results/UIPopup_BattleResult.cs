using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The result of a run: the experience bars fill, then come first-clear rewards and all others.</summary>
public sealed partial class UIPopup_BattleResult : ResultPopup
{
    /// <summary>Real seconds between a section's heading and its first reward.</summary>
    [Authored] public float sectionPause = 0.4f;

    /// <summary>The text that says where the run took place.</summary>
    [Authored] public Text sageName = null!;

    [Authored] public UIComponent_ExpSlider expAccount = null!, expCharacter = null!;

    [Authored] public SceneObject firstClearRewardRoot = null!;
    [Authored] public GridGroup gridFirstClearReward = null!;
    [Authored] public Text rewardTitle = null!;

    protected override void Fill(RunResult result, DB_Character hero)
    {
        var run = result.playData;
        if (run.bossInfiniteBattle) infiniteBattleData.Merge(run, result.Rewards());
        else if (onDestory is null) LobbyScene.PreloadLobbyScene();

        infiniteNextStartTime.SetVisible(false);
        rewardRoot.Active = false;
        firstClearRewardRoot.Active = false;
        gridFirstClearReward.Object.DestoryAllChildren(recycle: false);
        Count(expAccount, EHeroType.eAccount, result.oldAccountExp, run.historyData.accountExp);
        expCharacter.IsForEachHero = run.historyData.listPlayChar.Count > 0;      // those who fell are paid too
        Count(expCharacter, hero.characterType, result.oldCharExp, run.charExp);
        sageName.SetKeyArgs(run.PlaceName);
        rewardTitle.SetKey(RewardTitleKey(result));
    }

    static void Count(UIComponent_ExpSlider bar, EHeroType owner, long oldExp, long gain)
    {
        bar.SetData(owner, oldExp, oldExp + gain);
        bar.StarExpAnim(owner, oldExp, oldExp + gain);
    }

    static string RewardTitleKey(RunResult result) =>
        result.Rewards().Count == 0 ? "Result_NoRewards" : result.IsWon ? "Result_Rewards" : "Result_Kept";

    protected override IEnumerable<Wait?> Reveal(RunResult result)
    {
        while (!expAccount.IsComplete || !expCharacter.IsComplete) yield return null;

        var firstClear = result.FirstClearRewards();
        var rewards = result.Rewards();
        if (firstClear.Count > 0)
        {
            firstClearRewardRoot.Active = true;
            yield return Wait.RealSeconds(sectionPause);
            foreach (var wait in Deal(firstClear, gridFirstClearReward, abilitiesAtOnce: true)) yield return wait;
        }

        // The heading of an empty list says that nothing was found.
        // That would be untrue below rewards for a first clear.
        if (rewards.Count == 0 && firstClear.Count > 0) yield break;
        rewardRoot.Active = true;
        yield return Wait.RealSeconds(sectionPause);
        rewards.Sort(ItemOrder.SortMaterial);
        foreach (var wait in Deal(rewards, gridReward)) yield return wait;
    }

    protected override void Skip()
    {
        base.Skip();
        expAccount.SkipSequence = true;
        expCharacter.SkipSequence = true;
    }
}
