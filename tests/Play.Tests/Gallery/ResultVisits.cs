/*
 * Shows the windows that follow a run by inventing its result and handing that to the game's own
 * result display. MadeUp builds the result, methods such as Party, Endless and Rank vary it, and
 * Result opens the popup and steps the game until its rewards are through. The card selection and
 * the endless report bypass Result and do their own stepping. Nothing here signs in, so experience
 * and rank points come from the current account.
 */
namespace Velmora.Play.Tests;

/// <summary>The windows at the end of a run, and those of the endless boss mode.</summary>
static class ResultVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("UIPopup_BattleResult lost", () => Result(MadeUp(EGameEndReason.Lose, DungeonType.WORLD, rewards: 7))),
        ("UIPopup_BattleResult empty", () => Result(MadeUp(EGameEndReason.Lose, DungeonType.SURVIVAL, rewards: 0))),
        ("UIPopup_BattleResult party", Party),
        ("UIPopup_BattleResult endless", Endless),
        ("UIPopup_BattleResult_RankGame lost", () => Rank(change: -60)),
        ("UIPopup_BattleResult_RankGame new season", NewRankSeason),
        ("UIPopup_BattleResultCardSelect special", () => Cards(turned: 1)),
        ("UIPopup_BattleResultCardSelect bought", () => Cards(turned: 2)),
        ("UIPopup_InfiniteDungeonReport", () => Report(rewards: 14)),
        ("UIPopup_InfiniteDungeonReport empty", () => Report(rewards: 0)),
        ("Velmora_CanvasWin", () => Assets.Load<SceneObject>("ui/Results/WinCanvas")!.Copy(PopupLayer())),
    ];

    /// <summary>
    /// Looked up at each use, since signing in swaps the data object.
    /// </summary>
    static TotalGameData Account => GameDataManager.Instance.data;

    /// <summary>The result of a run that no server has seen.</summary>
    public static RunResult MadeUp(EGameEndReason reason, DungeonType dungeon, int rewards, int firstClear = 0)
    {
        var run = new StagePlayData { stage = 10 };
        run.startData.DungeonType = dungeon;
        run.startData.worldID = 2;
        run.historyData.accountExp = 1_320;
        run.historyData.charExp = reason == EGameEndReason.Win ? 128_400 : 840;
        var changes = new AssetChangeData();
        foreach (var (number, item) in Visits.Some(rewards + firstClear).Index())
        {
            // Stackable items get steeply growing amounts, so short and long numbers appear
            // together: item 0 gives 3, item 1 gives 14, item 5 gives 278. Items that do not stack
            // come singly.
            long amount = item.info!.stackCount > 1 ? 3 + number * number * 11 : 1;
            // The first items are ordinary rewards and the rest carry the comment: with 18 rewards
            // and 3 for the first clear, those are numbers 18 to 20.
            string comment = number < rewards ? "" : "misssion";
            changes.itemChange.Add(new() { item = item, deltaAmount = amount, comment = comment });
        }
        var hero = GameDataManager.Instance.currentChar;
        return new()
        {
            endReason = reason, playData = run, assetChanges = changes, charUID = hero.CharacterUID,
            oldAccountExp = Account.account.dbAccount.AccountExp, oldCharExp = hero.CharacterExp + 4_000,
        };
    }

    public static SceneObject FirstClear() => Result(MadeUp(EGameEndReason.Win, DungeonType.WORLD, 18, firstClear: 3));

    static SceneObject Party()
    {
        var result = MadeUp(EGameEndReason.Win, DungeonType.SURVIVAL, rewards: 9);
        result.playData.historyData.listPlayChar = [1, 2];
        // Replaces the much larger experience that MadeUp gives for a win.
        result.playData.historyData.charExp = 2_400;
        return Result(result);
    }

    static SceneObject Endless()
    {
        var result = MadeUp(EGameEndReason.Win, DungeonType.WORLD, rewards: 4);
        result.playData.startData.bossInfiniteBattle = true;
        return Result(result);
    }

    public static SceneObject Rank(int change)
    {
        // The account's points are taken as those after the game, and the earlier ones are worked
        // back from them: at 1840 points a change of -60 means 1900 before. A change of 0 counts
        // as lost.
        var now = Account.account.rankGameData.rankgame;
        var reason = change > 0 ? EGameEndReason.Win : EGameEndReason.Lose;
        return Result(MadeUp(reason, DungeonType.RANKGAME, rewards: 3) with
        {
            oldAccountRankGameData =
                new() { RankGameSeasonNo = now.RankGameSeasonNo, RankGamePoint = now.RankGamePoint - change },
            rank = new() { rank = 1_204 },
        });
    }

    /// <summary>The month has ended during the game.</summary>
    static SceneObject NewRankSeason()
    {
        var ranks = Account.account.rankGameData;
        var present = ranks.rankgame;
        // The account stands in season 2 while the result's old data is of season 1, which is the
        // turn of the season to be shown.
        ranks.rankgame = new() { RankGameSeasonNo = 2, RankGamePoint = 1_100 };
        var result = Result(MadeUp(EGameEndReason.Win, DungeonType.RANKGAME, rewards: 3) with
        {
            oldAccountRankGameData = new() { RankGameSeasonNo = 1, RankGamePoint = 1_480 },
            rank = new() { rank = 48 },
        });
        // Restored only after Result has stepped the popup through its rewards, so the popup runs
        // wholly in the new season and later visits find the former one.
        ranks.rankgame = present;
        return result;
    }

    static SceneObject Result(RunResult result)
    {
        ResultWindows.Show(result);
        // Windows of earlier visits may share the layer, so the last unmarked popup is taken as
        // the one just opened. Last throws if there is none.
        var popup = PopupLayer().GetAllBelow<ResultPopup>().Last(open => !open.Object.IsMarked);
        // One click, then steps of 0.2 seconds until the popup reports its reward sequence
        // complete; the method returns only once that flag is set.
        popup.OnClickScreen();
        while (!popup.IsCompleteRewardSequence) Runtime.Step(0.2f);
        return popup.Object;
    }

    /// <summary>
    /// With 0 no card is turned. With 1 the first normal card is clicked and the game stepped until
    /// the special cards are active. With 2 a special card is uncovered as well, directly and
    /// without a purchase.
    /// </summary>
    public static SceneObject Cards(int turned)
    {
        var cards = UISystem.Instance.Show<UIPopup_BattleResultCardSelect>()!;
        var items = Visits.Some(2);
        cards.SetData(items[0]);
        if (turned > 0) cards.OnClickNormal(0);
        while (turned > 0 && !cards.goSpecial.Active) Runtime.Step(0.2f);
        if (turned < 2) return cards.Object;
        cards.StopTimeOut();
        // Blocks special cards 0 and 1, leaving card 2 to show the second item.
        foreach (var card in cards.specialCards[..2]) card.Block();
        cards.specialCards[2].ShowReward(items[1]);
        return cards.Object;
    }

    static SceneObject Report(int rewards)
    {
        var result = MadeUp(EGameEndReason.Win, DungeonType.WORLD, rewards);
        // This battle data is static and shared between visits, so it is stopped before the new
        // run is merged. Without rewards nothing is merged.
        UIPopup_BattleResult.infiniteBattleData.StopPlay();
        if (rewards > 0) UIPopup_BattleResult.infiniteBattleData.Merge(result.playData, result.Rewards());
        var report = Assets.Load<UIPopup_InfiniteDungeonReport>("ui/Endless/Report")!.Copy(PopupLayer());
        // Set before the first step, after which the game gets one step for each reward: 14
        // rewards take 14 steps of 0.1 seconds.
        report.itemInterval = 0;
        for (int i = 0; i < rewards; i++) Runtime.Step(0.1f);
        return report.Object;
    }

    /// <summary>
    /// Switches the layer on as well as finding it, so callers need not care whether it was off.
    /// </summary>
    static SceneObject PopupLayer()
    {
        var layer = UISystem.Instance.GetRootTransform(UISystem.UIDef.EType.Popup)!;
        layer.Active = true;
        return layer;
    }
}
