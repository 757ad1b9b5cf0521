using Velmora.DocExamples;

// Writes the examples of the docs into a folder, as if somebody had pasted them into the project: tests/Docs builds
// them there. An example for a file that exists must be a passage of it.
if (args is not [var root, var output])
{
    Console.Error.WriteLine("Usage: DocExamples <folder of the project> <output folder>");
    return 2;
}

root = Path.GetFullPath(root);
output = Path.GetFullPath(output);
string[] docs = [Path.Combine(root, "README.md"), .. Directory.GetFiles(Path.Combine(root, "docs"), "*.md")];
bool isGood = true;
HashSet<string> written = [];
foreach (var example in docs.SelectMany(Example.FindIn))
{
    string original = Path.Combine(root, example.Target);
    if (!example.Target.Contains('/')) Tell(example, example.Line - 1, "The first line must name its file: // src/…");
    else if (!File.Exists(original)) Write(example);
    else if (example.FindStrayLine(original) is { } line) Tell(example, line, $"{example.Target} reads otherwise");
}
if (Directory.Exists(output))
    foreach (var old in Directory.GetFiles(output, "*", SearchOption.AllDirectories).Except(written)) File.Delete(old);
return isGood ? 0 : 1;

void Write(Example example)
{
    string file = Path.Combine(output, example.Target);
    written.Add(file);
    if (File.Exists(file) && File.ReadAllText(file) == example.Pasted) return;
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, example.Pasted);
}

void Tell(Example example, int line, string mistake)
{
    isGood = false;
    Console.WriteLine($"{example.Doc}({line},1): error : {mistake}");
}
