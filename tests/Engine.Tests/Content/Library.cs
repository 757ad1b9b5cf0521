namespace Velmora.Engine.Tests;

/// <summary>
/// A few files of content for one test, opened as the bundle "lib" with its own package, and what was found wrong in
/// them.
/// </summary>
public sealed class Library : IDisposable
{
    readonly World world = new();

    static Library() => Kinds.Register(typeof(Library).Assembly);

    public Library(params (string Name, string Text)[] files)
    {
        Mistakes.Found += Keep;
        foreach (var (name, text) in files) Write(name, text);
        Bundle.OpenFolder("Resources", Path.Combine(Folder, "Resources"));
        Bundle.OpenFolder("lib", Folder);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("velmora-test-").FullName;
    public List<string> Found { get; } = [];

    public void Step(int frames = 1) => world.Step(frames);

    void Write(string name, string text)
    {
        var place = Path.Combine(Folder, name.Contains('.') ? name : name + ".jsonc");
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }

    void Keep(Mistake mistake)
    {
        var file = Path.GetFileNameWithoutExtension(mistake.File);
        Found.Add($"{file}({mistake.Line},{mistake.Column}): {mistake.Text}");
    }

    public void Dispose()
    {
        Mistakes.Found -= Keep;
        world.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
