/*
 * Checks three client services against small in-memory fakes, stepping a World where the code
 * under test needs frames. The video test swaps in a fake ad network, lets one video arrive, miss
 * or hang, and compares the callbacks heard with the expected words. The switch test sets A/B
 * values before and after the service is initialized. The achievement test queues progress first
 * and lets the fake platform answer later. The services are reached through static members, so a
 * fake must be in place before Instance is used.
 */
namespace Velmora.Net.Tests;

public sealed class ServiceTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    // ---- videos for rewards ----

    sealed class Network : IRewardedAdNetwork
    {
        /// <summary>
        /// Kept in order of creation: index 0 is the video the manager asked for first, and the
        /// count shows whether it asked for another.
        /// </summary>
        public List<Video> Made { get; } = [];
        /// <summary>
        /// Runs the callback on a pool thread and waits for it, so the manager is told off the
        /// calling thread, yet before Initialize returns.
        /// </summary>
        public void Initialize(Action ready) => Task.Run(ready).Wait();
        public IRewardedAd Make(string adUnitId)
        {
            Made.Add(new());
            return Made[^1];
        }
    }

    sealed class Video : IRewardedAd
    {
        public event Action? Loaded, Opening, Closed;
        public event Action<string>? FailedToLoad, FailedToShow;
        public event Action<string, double>? EarnedReward;

        public bool IsLoaded { get; private set; }
        public bool IsShown { get; private set; }
        public string MediationAdapterClassName => "Somebody";
        public void Load(params ReadOnlySpan<(string Name, string Value)> extras) { }
        public void Show() { IsShown = true; Opening?.Invoke(); }

        public void Arrive() { IsLoaded = true; Loaded?.Invoke(); }
        public void Miss() => FailedToLoad?.Invoke("nothing there");

        /// <summary>Plays a video's course on another thread, as the network does.</summary>
        public void Play(string course) => Task.Run(() =>
        {
            // "seen" raises EarnedReward and then Closed, "left early" matches neither name and
            // raises only Closed, and "broken" raises only FailedToShow.
            if (course == "broken") FailedToShow?.Invoke("no picture");
            if (course == "seen") EarnedReward?.Invoke("coin", 1);
            if (course != "broken") Closed?.Invoke();
        }).Wait();
    }

    [Theory]
    [InlineData("seen", "reward close")]
    [InlineData("left early", "close")]
    [InlineData("broken", "fail")]
    [InlineData("missing", "fail")]
    [InlineData("late", "fail")]
    public void Whoever_shows_a_video_hears_once_how_it_went(string course, string expected)
    {
        var network = new Network();
        RewardAdsManager.Network = network;
        var ads = RewardAdsManager.Instance;
        world.Step(2);
        // "late" neither arrives nor misses, so IsLoaded stays false and no event is raised before
        // ShowAds.
        if (course == "missing") network.Made[0].Miss(); else if (course != "late") network.Made[0].Arrive();
        world.Step();

        var heard = new List<string>();
        ads.ShowAds(() => heard.Add("reward"), () => heard.Add("fail"), () => heard.Add("close"));
        world.Step();
        // A video that was never shown has no course to play; the "fail" must then come from the
        // manager itself.
        if (network.Made[0].IsShown) network.Made[0].Play(course);
        // Long enough for the manager to give up on the late video, and for a wrong second
        // callback to turn up in the list.
        world.Step(120, 0.1f);

        Assert.Equal(expected, string.Join(' ', heard));
        // A video that was closed is followed by a fresh one, which makes two; after a failure
        // there is still only the first.
        Assert.Equal(expected.EndsWith("close") ? 2 : 1, network.Made.Count);
    }

    // ---- switches ----

    [Fact]
    public void A_test_for_this_client_overrules_switches_once_the_service_is_ready()
    {
        var config = RemoteConfigInit.Instance;
        // The value is handed over before the service is ready, so the default, true, must still
        // be the answer on the next line.
        config.SetABComplete(new() { ["infiniteBattle"] = false });
        Assert.True(config.GetBool("infiniteBattle"));
        Assert.Equal(8, config.GetDouble("newuserLimitPackTime"));
        Assert.False(config.GetBool("unknown"));

        config.InitializeService(excuteCache: true);
        Assert.False(config.GetBool("infiniteBattle"));
        Assert.Equal(8, config.GetDouble("newuserLimitPackTime"));
        // Null takes the test values away again, and the switch falls back to its default.
        config.SetABComplete(null);
        Assert.True(config.GetBool("infiniteBattle"));
    }

    // ---- achievements ----

    sealed class Platform : IAchievementService
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// Answers inside the call itself, with one achievement counted in steps, one that is
        /// simply unlocked and one already completed.
        /// </summary>
        public void Load(Action<IReadOnlyList<PlatformAchievement>?> loaded) => loaded(
        [
            new() { Id = "Walk", IsIncremental = true },
            new() { Id = "Win" },
            new() { Id = "Old", IsCompleted = true },
        ]);

        public void Unlock(string id, Action<bool> done) => Calls.Add(id);
        public void Increment(string id, int steps, Action<bool> done) => Calls.Add($"{id}+{steps}");
        public void Show(Action<string> closed) { }
    }

    [Fact]
    public void What_is_achieved_before_the_platform_answers_is_reported_later()
    {
        var platform = new Platform();
        var before = GoogleAchievements.Service;
        // The factory is static, so the finally block puts the former one back for other tests.
        GoogleAchievements.Service = () => platform;
        try
        {
            var achievements = GoogleAchievements.Instance;
            achievements.IncrementAchievement("Walk", 3);
            achievements.IncrementAchievement("Old", 1);
            achievements.IncrementAchievement("Win", 1);
            Assert.Empty(platform.Calls);
            achievements.LoadAchievements();
            // A second load must not report the same progress twice.
            achievements.LoadAchievements();
            // "Walk" is incremental and gets its 3 steps, "Win" is not and is unlocked, and "Old"
            // is left out because the platform has it as completed.
            Assert.Equal(["Walk+3", "Win"], platform.Calls);
        }
        finally { GoogleAchievements.Service = before; }
    }
}
