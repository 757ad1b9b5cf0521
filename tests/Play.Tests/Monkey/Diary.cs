/*
 * Keeps the monkey's last 120 moves for a failure report, and the names of all windows seen at any
 * Note. Windows are sampled only there, so one that comes and goes between two notes is missed.
 */
namespace Velmora.Play.Tests;

/// <summary>The monkey's last moves, which explain a failure, and the windows that it has seen.</summary>
sealed class Diary
{
    const int KeptMoves = 120;

    readonly Queue<string> moves = [];
    readonly SortedSet<string> seen = [];

    public static List<UIBase> OpenWindows => Scenes.FindAll<UIBase>().FindAll(window => window.IsOn);

    public string LastMoves => string.Join('\n', moves);

    IEnumerable<string> Missed => GameWindows.Windows().Select(window => window.name).Except(seen);

    public string Reach => $"Seen: {string.Join(' ', seen)}\nMissed: {string.Join(' ', Missed)}";

    static string Place => Velmora_BattleScene.Instance is { } stage
        ? $"{Runner.Run.DungeonType} {Runner.Run.stage} {stage.battleState}, time x{Clock.TimeFactor}"
        : Scenes.Active.Name;

    /// <summary>
    /// Missed subtracts these names from those of GameWindows, so they must match exactly. Message
    /// boxes and tooltips go by their type instead.
    /// </summary>
    static string NameOf(UIBase window) =>
        window is UIMessageBox or UITooltipBase ? window.GetType().Name : window.Name;

    public void Note(string move)
    {
        var windows = OpenWindows.ConvertAll(NameOf);
        seen.UnionWith(windows);
        moves.Enqueue($"{Clock.RealTime,7:0.00} {Place} [{string.Join(' ', windows)}] {move}");
        if (moves.Count > KeptMoves) moves.Dequeue();
    }
}
