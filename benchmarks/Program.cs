/*
 * Runs the suite that the first argument names and prints its figures. The table holds delegates,
 * so no suite starts before it is looked up, and some read the further arguments. Without a known
 * name, the choices go to the error stream and the exit code is 1.
 */
using Velmora.Benchmarks;
using Velmora.Core;
using Velmora.Engine;

// Each suite prints one line for each figure: name, value, unit.
var suites = new Dictionary<string, Func<IEnumerable<Figure>>>
{
    ["engine"] = EngineFigures.All,
    ["battle"] = BattleFigures.All,
    ["walking"] = BattleFigures.Walking,
    ["run"] = () => RunFigures.Chosen(args[1..]),
    ["start"] = StartFigures.Here,
    ["data"] = DataFigures.All,
    ["lobby"] = LobbyFigures.All,
    ["start.lobby"] = () => LobbyFigures.Enter(args.ElementAtOrDefault(1)),
    ["windows"] = WindowFigures.Here,
    ["screens"] = ScreenFigures.All,
    ["idle"] = IdleFigures.All,
    ["sound"] = SoundFigures.All,
    ["server"] = ServerFigures.All,
    ["balance"] = () => BalanceFigures.All(new(args[1..])),
    ["pictures"] = () => ReadmePicture.Save(args[1]),
    [Workers.Command] = Workers.Serve,
};

if (args is not [var name, ..] || !suites.TryGetValue(name, out var suite))
{
    Console.Error.WriteLine($"Say what to measure: {string.Join(", ", suites.Keys)}");
    return 1;
}
// This comes before the loop, since a suite written as an iterator works only while it is
// enumerated.
Log.PrintsInfo = false;
Kinds.Register(typeof(GameEventSystem).Assembly);
foreach (var figure in suite()) Console.WriteLine(figure);
return 0;
