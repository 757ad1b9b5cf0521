using Velmora.Bots;

namespace Velmora.Benchmarks;

using static TrialGame;

/// <summary>
/// A run for the figures: a bot plays it, and the hero is healed before each frame so that he gets through.
/// </summary>
sealed class WatchedRun(TrialGame game, int chapter)
{
    /// <summary>Seconds of the game's clock after which a wait counts as stuck.</summary>
    const float LongestWait = 3000;

    static readonly string[] exits = ["closeArea", "exitButton", "btnClose"];

    readonly Bot bot = game.BeginRun(chapter);

    public static Velmora_BattleScene? Scene => Velmora_BattleScene.Instance;

    public static bool IsWon => Scene?.battleState == Velmora_BattleScene.BattleState.eWorldClear;

    /// <summary>
    /// Whether a fight is on: the stage is in full view, the hero
    /// has his hands free, and foes stand before him or are due.
    /// </summary>
    public static bool IsFighting =>
        Scene?.battleState == Velmora_BattleScene.BattleState.ePlayGame && !Scene.abilitySelect.IsOpen
        && !Battle.BattleScene.IsBossCamTime && Scene.curtain.IsOpen && !Velmora_HUD.Instance!.merchnat.IsOpen;

    /// <summary>Plays one frame, as long as the game allows.</summary>
    public static void Hurry() => Step(Scene is null || Clock.TimeFactor == 0 ? WaitingFrame : FightFrame);

    /// <summary>
    /// Plays one frame, with a picture now and then, which keeps textures and shaders as a player would have them.
    /// </summary>
    public static void Hurry(Window? window)
    {
        const int FramesBetweenPictures = 200;
        window?.SkipsDrawing = Clock.Frame % FramesBetweenPictures != 0;
        Hurry();
        window?.SkipsDrawing = true;
    }

    /// <summary>Plays on until something is done.</summary>
    /// <param name="playFrame">Plays one frame, and measures what it likes. The bot acts outside of it.</param>
    public void PlayUntil(Func<bool> isDone, Action playFrame)
    {
        for (double latest = Clock.RealTime + LongestWait; !isDone();)
        {
            if (game.Fault is { } fault) throw new InvalidOperationException(fault);
            if (Clock.RealTime > latest)
                throw new TimeoutException($"Stuck in {Scenes.Active.Name}, {Scene?.battleState}");
            if (Scene?.myUnit?.statManager is { } stats) stats.SetHP(stats.MaxHP);
            bot.Act();
            playFrame();
        }
    }

    /// <summary>Returns to the lobby, through card pick, result and a new hero's presentation.</summary>
    public void ReturnToLobby(Action playFrame)
    {
        const int FramesBetweenClicks = 10;
        var controls = new Controls();
        PlayUntil(() => Scenes.Active.Name == ILobby.SceneName, () =>
        {
            if (Clock.Frame % FramesBetweenClicks == 0 && FindExit() is { } exit) controls.Click(exit);
            playFrame();
        });
    }

    static Button? FindExit() =>
        Scenes.FindAll<Button>().FindLast(button => button.IsOn && exits.Contains(button.Name));
}
