using System.Text.RegularExpressions;
using Velmora.Account;
using Velmora.Data;
using Velmora.Engine;

namespace Velmora.ContentBuilder.Tables;

/// <summary>
/// Loads all game tables as the game does, and asks each row whether everything that it names is there. Until it is
/// disposed of, this thread uses the tables: other checks read them too.
/// </summary>
sealed partial class TableCheck : IDisposable
{
    const string Tables = "exampleproject_data", Texts = "exampleproject_localization";

    readonly Library library;
    readonly Action<Mistake> tell;
    readonly string folder;
    readonly GameInfoManager tables;
    readonly IDisposable context;

    public TableCheck(Library library, Action<Mistake> tell)
    {
        (this.library, this.tell) = (library, tell);
        folder = FolderOf(Tables);
        tables = new() { ReadFile = path => File.ReadAllText(FileOf(Path.GetFileNameWithoutExtension(path))) };
        context = new ThreadContext { Tables = tables }.Enter();
        TellingErrors(tables.LoadAll);
    }

    public void Run()
    {
        var letters = new Letters();
        var texts = new StringTables(FolderOf(Texts), letters);
        texts.Check(tell);
        new StringTables(Path.Combine(library.Package.Source, "Localization"), letters).Check(tell);
        TellingErrors(() =>
        {
            var names = new Names(tables, texts, library);
            new RowRules(tables, names, Tell).Run();
            HeroRules.Run(tables);
            ArenaRules.Run(tables, Tell);
            new ServerFile(Path.Combine(library.Source, "server.json"), tables, names, texts, letters, tell).Check();
        });
    }

    public void Dispose() => context.Dispose();

    /// <summary>Does something, and reports the errors that the game's own code logs meanwhile.</summary>
    void TellingErrors(Action work)
    {
        Log.Written += Pass;
        try { work(); } finally { Log.Written -= Pass; }

        void Pass(LogEntry entry)
        {
            if (entry.Kind >= LogKind.Error) tell(new(folder, 1, 1, entry.Message));
        }
    }

    string FolderOf(string bundle) => library.Bundles.First(part => part.Name == bundle).Source;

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
