using System.Text.RegularExpressions;
using Velmora.Data;
using Velmora.Engine;

namespace Velmora.ContentBuilder.Tables;

/// <summary>
/// Loads all game tables as the game does, and asks each row whether everything that it names is there.
/// </summary>
sealed partial class TableCheck
{
    const string Tables = "exampleproject_data", Texts = "exampleproject_localization";

    readonly Action<Mistake> tell;
    readonly string folder;

    TableCheck(string folder, Action<Mistake> tell) => (this.folder, this.tell) = (folder, tell);

    public static void Run(Library library, Action<Mistake> tell)
    {
        var part = library.Bundles.FirstOrDefault(b => b.Name == Tables);
        if (part is null) return;
        var check = new TableCheck(part.Source, tell);
        var letters = new Letters(library.Package);
        var texts = new StringTables(library.Bundles.First(b => b.Name == Texts).Source, letters);
        texts.Check(tell);

        void Pass(LogEntry entry)
        {
            if (entry.Kind >= LogKind.Error) tell(new(part.Source, 1, 1, entry.Message));
        }
        Log.Written += Pass;
        TableFiles.UseOnThisThread(path => File.ReadAllText(check.FileOf(Path.GetFileNameWithoutExtension(path))));
        var tables = new GameInfoManager();
        GameInfoManager.UseOnThisThread(tables);
        try
        {
            tables.LoadAll();
            var names = new Names(tables, texts, library);
            new RowRules(tables, names, check.Tell).Run();
            HeroRules.Run(tables);
            ArenaRules.Run(tables, check.Tell);
            new ServerFile(Path.Combine(library.Source, "server.json"), tables, names, texts, letters, tell).Check();
        }
        finally
        {
            GameInfoManager.UseOnThisThread(null);
            TableFiles.UseOnThisThread(null);
            Log.Written -= Pass;
        }
    }

    string FileOf(string table) => Path.Combine(folder, table + ".json");

    /// <summary>Reports a row at the line where it begins; 0 = the whole table.</summary>
    void Tell(string table, long row, string mistake)
    {
        string key = row.ToString();
        var lines = File.ReadLines(FileOf(table)).Index();
        int line = lines.FirstOrDefault(line => KeyOfRow().Match(line.Item).Groups[1].Value == key).Index + 1;
        tell(new(FileOf(table), line, 1, row == 0 ? mistake : $"row {row}: {mistake}"));
    }

    [GeneratedRegex("""^\s*"(\d+)"\s*:""")]
    private static partial Regex KeyOfRow();
}
