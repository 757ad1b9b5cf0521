namespace Velmora.Benchmarks;

/// <summary>Plays one chapter after the other in one game, and compares the resident memory in the lobby.</summary>
/// <remarks>In a window where there is a screen: textures and buffers may leak as well.</remarks>
static class RunLeak
{
    const int FirstLook = 5, LastLook = 35;

    /// <summary>
    /// Chapters of all worlds, played in turn: both looks at the memory
    /// follow the same chapter, and nothing is new after the first.
    /// </summary>
    static readonly int[] chapters = [15, 9, 4, 2, 1];

    /// <summary>
    /// The frames in the lobby before a look: enough for it to ready its windows, so that both looks find them alike.
    /// </summary>
    const int FramesInLobby = 300;

    const int DrawnFrames = 10;

    public static double Megabytes(Trial trial)
    {
        var window = Window.IsPossible ? new Window("run.leak") { SkipsDrawing = true } : null;
        using var game = new TrialGame(trial, window);
        long early = 0;
        for (int number = 1; number <= LastLook; number++)
        {
            Play(game, chapters[(number - 1) % chapters.Length], window);
            if (number == FirstLook) early = Environment.WorkingSet;
        }
        return (Environment.WorkingSet - early) / 1e6;
    }

    static void Play(TrialGame game, int chapter, Window? window)
    {
        ClientSession.Instance.SendPacket(
            new PacketDef.CHEAT_REQ { typeBaseCheat = "Velmora_AddTicket", jsonBaseCheat = """{ "amount": 10 }""" });
        var run = new WatchedRun(game, chapter);
        run.PlayUntil(() => WatchedRun.IsWon, () => WatchedRun.Hurry(window));
        run.ReturnToLobby(() => WatchedRun.Hurry(window));

        for (int left = FramesInLobby; left > 0; left--)
        {
            window?.SkipsDrawing = left > DrawnFrames;
            WatchedRun.Hurry();
        }
    }
}
