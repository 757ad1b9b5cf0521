using Velmora.Engine;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Play.Tests;

/// <summary>The monkey's last moves, which explain a failure, and the windows that it has seen.</summary>
sealed class Diary
{
    const int KeptMoves = 200;

    readonly Queue<string> moves = [];
    readonly SortedSet<string> seen = [];

    public static List<UIBase> OpenWindows => Scenes.FindAll<UIBase>().FindAll(window => window.IsOn);

    public string LastMoves => string.Join('\n', moves);

    public string Reach =>
        $"Seen: {string.Join(' ', seen)}\nMissed: {string.Join(' ', GameWindows.Windows().Select(w => w.name).Except(seen))}";

    static string Place => Velmora_BattleScene.Instance is { } stage
        ? $"{Runner.Run.DungeonType} {Runner.Run.stage} {stage.battleState} A{stage.abilitySelect.IsOpen} M{Velmora_HUD.Instance?.merchnat.IsOpen} T{Clock.TimeFactor} {Runner.Foes.Count} {stage.myUnit?.Position:0.0}"
        : Scenes.Active.Name;

    public void Note(string move)
    {
        var windows = OpenWindows.ConvertAll(window => window is UIMessageBox or UITooltipBase ? window.GetType().Name : window.Name);
        seen.UnionWith(windows);
        moves.Enqueue($"{Clock.RealTime,7:0.00} {Place} [{string.Join(' ', windows)}] {move}");
        if (moves.Count > KeptMoves) moves.Dequeue();
    }
}
