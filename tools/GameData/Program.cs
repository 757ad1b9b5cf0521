using Velmora.GameData;

// Writes all tables of the game, and the texts of their rows, to content/bundles.
var tables = GameTables.Make();
foreach (var (path, text) in tables.Files())
{
    var file = Path.Combine(GameTables.Bundles, path);
    if (File.Exists(file) && File.ReadAllText(file) == text) continue;
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, text);
    Console.WriteLine(path);
}
