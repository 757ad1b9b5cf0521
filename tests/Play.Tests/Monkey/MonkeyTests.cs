using Xunit.Abstractions;

namespace Velmora.Play.Tests;

/// <summary>
/// MONKEY_SEEDS=1-40 and MONKEY_MINUTES=10 play more than a normal test run. Every third seed stays a new player;
/// even ones have short breaks and a store to be rated in.
/// </summary>
public class MonkeyTests(ITestOutputHelper output)
{
    /// <summary>Seconds of game time between two ways home.</summary>
    const double Outing = 30;

    static readonly DateTime firstStart = new(2027, 3, 26, 18, 0, 0, DateTimeKind.Utc);

    static double Seconds => 60 * double.Parse(Environment.GetEnvironmentVariable("MONKEY_MINUTES") ?? "1");

    public static TheoryData<int> Seeds() => SeedRange.From("MONKEY_SEEDS", "1");

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_fails_a_way_leads_home_and_the_account_is_the_servers(int seed)
    {
        var diary = new Diary();
        using var player = new Runner(seed, firstStart, allowsCheats: true, signsIn: false);
        try { Play(player, seed, diary); }
        catch
        {
            output.WriteLine(diary.LastMoves);
            throw;
        }
        finally { output.WriteLine(diary.Reach); }
    }

    static void Play(Runner player, int seed, Diary diary)
    {
        var dice = new Random(seed);
        var monkey = new Monkey(player, dice, diary);
        var leads = new Leads(player, dice, diary);
        bool isRich = seed % 3 != 0;
        Chance.Seed(seed);
        monkey.GoHome();
        if (isRich) leads.MakeRich();

        for (double end = monkey.Played + Seconds; monkey.Played < end;)
        {
            RemoteConfigInit.Instance.SetABComplete(new() { ["ads"] = seed % 2 == 0 });
            ServiceSettings.Instance.storePage = seed % 2 == 0 ? "store" : "";
            leads.Somewhere(isRich);
            GoOut();
        }

        // However short the play was, it has its battle.
        if (!isRich) return;
        leads.IntoBattle();
        GoOut();

        void GoOut()
        {
            monkey.Romp(Outing);
            monkey.GoHome();

            // A skill that is picked for a dungeon reaches the server only with a run.
            player.AssertAccountEqualsFreshSignIn(except: @"ActiveSkillID = \d+");
        }
    }
}
