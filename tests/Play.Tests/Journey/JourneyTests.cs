/*
 * Plays one long story for each seed, in which a single player goes from his first start of the
 * game to his return a day after the last step. The test method creates the player and runs the
 * steps in a fixed order; each step drives him through Traveller and then checks his guides, runs,
 * dots and account. The steps share that one player, so a later step relies on what the earlier
 * ones have won, and moving one changes what the next finds. Steps that need progress go through
 * Clear or PlayUntil, which play chapters until a goal holds.
 */
using System.Diagnostics;
using Xunit.Abstractions;
using static Velmora.Play.Tests.Runner;
using static Velmora.Play.Tests.Traveller;

namespace Velmora.Play.Tests;

/// <summary>
/// A player's first days, by pointer and keys, on a server that takes no cheats. The first two chapters are real
/// fights; later ones would take minutes, so there the foes fall at sight.
/// </summary>
public sealed class JourneyTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>The most runs that a goal may take, the lost ones among them.</summary>
    const int MostRuns = 20;

    static readonly DateTime firstStart = new(2031, 6, 10, 8, 20, 0, DateTimeKind.Utc);

    /// <summary>
    /// Null until the test method sets it, so Dispose must allow for a test that ends before that.
    /// </summary>
    Traveller player = null!;

    public static TheoryData<int> Seeds => SeedRange.From("JOURNEY_SEEDS", "1");

    public void Dispose() => player?.Dispose();

    [Theory, MemberData(nameof(Seeds))]
    public void A_stranger_finds_his_way_through_all_that_the_game_has(int seed)
    {
        // He starts the game for the first time, agrees to the terms and comes in as a guest.
        player = new(seed, firstStart);
        Action[] story =
        [
            A_guide_leads_him_into_the_tutorial_and_the_first_chapter,
            The_second_chapter_brings_a_second_hero_and_the_talents,
            He_looks_around_and_takes_what_has_come_for_him,
            The_first_world_opens_shop_events_and_bingo,
            He_buys_something_and_tries_the_dungeons,
            Midnight_passes_while_he_watches,
            At_the_end_of_the_second_world_he_gets_a_name,
            At_level_17_he_is_led_into_the_rank_game,
            He_starts_the_game_again_and_finds_everything_as_he_left_it,
        ];
        foreach (var step in story)
        {
            var watch = Stopwatch.StartNew();
            step();
            // Checked after each step, so that a difference between the account in play and a
            // fresh sign-in shows up at the step that caused it. GoHome then gives the next step
            // the lobby to start from.
            player.AssertAccountEqualsFreshSignIn();
            player.GoHome();
            // The time includes the check and the way home. The runs are counted from the start of
            // the story, not from the start of the step.
            output.WriteLine($"{watch.Elapsed.TotalSeconds:0.0} s, {player.Adventures.Count} runs: {step.Method.Name}");
        }
    }

    void A_guide_leads_him_into_the_tutorial_and_the_first_chapter()
    {
        player.Wait(1);
        Assert.False(IsOpen("Talents tab"));
        Assert.False(IsOpen("Events tab"));
        // The tabs are checked before this call because the way home follows the guide: it leads
        // him through the first run, which is why Adventures has an entry right after it.
        player.GoHome();
        Assert.Equal("1-1", player.Adventures[0].Chapter);
        Assert.Equal(["Play", "ItemAbility"], player.Guides.Take(2));
        Assert.Contains(Bag.items, item => item.IsEquiped());
    }

    void The_second_chapter_brings_a_second_hero_and_the_talents()
    {
        Clear("1-2");
        Assert.Contains("World1_2Play", player.Guides);
        Assert.True(IsOpen("Talents tab"));
        // Set only after 1-2 is cleared, and not set back in the steps below, so the runs from
        // here to the end use the short cut.
        player.FoesFallAtSight = true;

        player.Choose(EHeroType.eIronveil);
        player.Play(Chapters[0]);
        Assert.Equal(EHeroType.eIronveil, Game.currentChar.characterType);
        Expect.Above(0, Game.currentChar.CharacterExp);
        // The next step reads the attack of the current hero before it calls Improve, which
        // chooses Quessa itself. Without this line it would compare Ironveil's attack with
        // Quessa's.
        player.Choose(EHeroType.eQuessa);
    }

    void He_looks_around_and_takes_what_has_come_for_him()
    {
        Assert.NotEqual(0, player.ReadMail());
        Assert.Equal(1, player.GetStamp());
        Assert.NotEqual(0, player.ClaimTasks());
        Assert.NotEqual(0, player.ClaimAchievements());
        Assert.NotEqual(0, player.ClaimPass());

        // Kept as a number before Improve, because the stat is read again afterwards and must have
        // grown for the same hero.
        float attack = HeroStats.curCharFinalStat.ATK_P;
        player.Improve();
        Expect.Above(attack, HeroStats.curCharFinalStat.ATK_P);

        player.Visit<UIPopup_Mission>("Mission");
        player.Visit<UIPopup_Character_Guide>("btn_charInfo");
        player.Visit<UIPopup_Avatar>("btn_Avatar");
        player.Visit<UIPopup_CharacterStat>("Stats");
        player.Visit<UIPopup_OptionSelect>("btnOption");
        player.Visit<Velmora_RuneTab>("btnRunes", "Inventory tab");
        player.Visit<Velmora_RelicTab>("btnRelics", "Inventory tab");
        player.Visit<UIPopup_PetBook>("btnPetBook", "Inventory tab");
        foreach (string workshop in (string[])["craft", "btnMakeItem", "btnDecompose"])
            player.Visit<WorkshopPopup>(workshop, "Inventory tab");
    }

    void The_first_world_opens_shop_events_and_bingo()
    {
        Clear("1-4");
        Assert.Contains("ShopMailBox", player.Guides);
        Assert.NotEqual(0, player.TakeShopGifts());
        Assert.False(HasDot("Shop"));

        Clear("1-5");
        Assert.True(IsOpen("Events tab"));
        // Only asks that both windows are among those he has seen; others may be there too.
        Assert.Superset(new HashSet<Type> { typeof(UIPopup_NewWorld), typeof(UIPopup_NewDungeonType) }, player.Seen);
        Assert.NotEqual(0, player.ClaimBingo());
    }

    void He_buys_something_and_tries_the_dungeons()
    {
        Assert.True(player.Buy("Equip", DustyChest));
        Assert.NotEmpty(Bag.FindItemsByItemType(EItemType.eRelic));

        player.Enter(DungeonType.ELITE, EHeroType.eQuessa);
        player.Enter(DungeonType.SURVIVAL, EHeroType.eQuessa, EHeroType.eIronveil, EHeroType.eOluma);
        player.Choose(EHeroType.eQuessa);
        player.AskForRematch(Chapters[0]);
        Assert.Contains("InfiniteBattle", player.Guides);
    }

    void Midnight_passes_while_he_watches()
    {
        // Empties all that is owed today, so that the stamp and gifts claimed after midnight can
        // only come from the new day.
        player.ClaimAll();
        player.PassMidnight();
        player.GoHome();
        Assert.DoesNotContain(My.achieveData.listDailyQuest, task => task.RewardState != 0);
        Assert.Equal(1, player.GetStamp());

        // ClaimAll has already taken the idle reward, so time must pass before the chest has
        // something again.
        player.PassTime(TimeSpan.FromHours(1));
        Assert.Equal(1, player.TakeIdleReward());
        Assert.NotEqual(0, player.TakeShopGifts());
    }

    void At_the_end_of_the_second_world_he_gets_a_name()
    {
        Clear("2-7");
        Assert.Equal("Wanderer", My.dbAccount.NickName);
        player.Visit<UIPopup_Friend>("UI_LOBBY_FRIENDS");
        Assert.Equal(1, player.DeliverLetters());
    }

    void At_level_17_he_is_led_into_the_rank_game()
    {
        PlayUntil(() => player.Guides.Contains("RankMode"));
        // PlayUntil itself starts only world chapters, so a rank game at the end of the list shows
        // that the guide led him into it on the way home.
        Assert.Equal(DungeonType.RANKGAME, player.Adventures[^1].Dungeon);
        Assert.True(player.Adventures[^1].IsWon);
        Assert.NotEqual(0, player.ClaimRankRewards());
        player.Visit<UIPopup_Ranking>("RankSeason_Board", "rankGamePlay");
        // Except keeps the order but drops repeats, so this checks the order in which the
        // remaining guides first came.
        Assert.Equal(
            ["Play", "ItemAbility", "ShopMailBox", "Achieve", "NickName", "RankMode"],
            player.Guides.Except(["World1_2Play", "Talent", "InfiniteBattle"]));      // their turn depends on his luck
    }

    void He_starts_the_game_again_and_finds_everything_as_he_left_it()
    {
        // A tuple of plain values, taken before the restart and compared by value with the same
        // four read afterwards.
        var left = (My.dbAccount.AccountUID, My.dbAccount.AccountExp, Bag.Gold, player.Guides.Count);
        player.ComeBackAt(player.Now.AddDays(1));
        Assert.Equal(left, (My.dbAccount.AccountUID, My.dbAccount.AccountExp, Bag.Gold, player.Guides.Count));

        Assert.True(HasDot("RankGame/Box"));
        player.ClaimAll();
        Assert.All((string[])["PostBox", "DailyQuest", "Shop", "RankGame"], dot => Assert.False(HasDot(dot), dot));
    }

    // ---- on his way ----

    bool IsOpen(string tab) => player.Find<Toggle>(tab)!.Interactable;

    /// <summary>
    /// Chapters builds its list anew on each call, so the goal sees the state after the latest run.
    /// A chapter that is already cleared costs no run.
    /// </summary>
    void Clear(string chapter) => PlayUntil(() => Chapters.Find(one => one.Label == chapter).IsCleared);

    /// <summary>
    /// Plays on until a goal is reached, always in the next chapter.
    /// After a defeat he looks into his bag; without tickets he rests.
    /// </summary>
    void PlayUntil(Func<bool> hasArrived)
    {
        // The goal is tested before the count: if it is reached by the 20th run the loop ends, and
        // if not, the assertion fails with runs at 20 before a 21st run begins.
        for (int runs = 0; !hasArrived(); runs++)
        {
            // The message is built in each round, even when the check holds, so at least one
            // adventure must exist before PlayUntil is called. The first step sees to that.
            Assert.True(runs < MostRuns, $"He is stuck: {player.Adventures[^1]}");
            if (!player.Adventures[^1].IsWon) player.Improve();
            if (!HasTickets) player.PassTime(TimeSpan.FromHours(3));
            player.Play(Chapters.FindLast(chapter => chapter.IsOpen));
        }
    }
}
