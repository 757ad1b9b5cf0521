/*
 * Runs the tool from the command line: it makes the tables, then writes them, reports on their
 * balance or lists missing assets, as the arguments say. An unknown argument prints the usage to
 * the error stream and returns 2.
 */
using Velmora.GameData;
using Velmora.GameData.Balance;

const string Usage = """
    Usage: GameData            writes the tables
           GameData balance    tells how a typical player gets on with them
           GameData missing    lists skills, arenas and figures that they name and nobody has made yet
    """;

// Writes all tables of the game, and the texts of their rows, to content/bundles.
var tables = GameTables.Make();
switch (args)
{
    case []: Write(); return 0;
    case ["balance"]: Report.Print(tables); return 0;
    case ["missing"]: Assets.PrintMissing(tables); return 0;
    default: Console.Error.WriteLine(Usage); return 2;
}

void Write()
{
    foreach (var (path, text) in tables.Files())
    {
        var file = Path.Combine(GameTables.Bundles, path);
        // Files with unchanged text are left alone, so their times stay as they are and the output
        // lists only what is new or different.
        if (File.Exists(file) && File.ReadAllText(file) == text) continue;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        Console.WriteLine(path);
    }
}
