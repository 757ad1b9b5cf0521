using System.Globalization;
using System.Text.Json;

namespace Velmora.ContentBuilder;

/// <summary>Draws the vector pictures of a folder into common pages, and writes a sprite for each: "sprites/star.svg" becomes the asset "sprites/star". Where there are borders, painted pictures are drawn too.</summary>
static class SpriteBook
{
    /// <summary>Tells for the sprites of its folder how much of each edge keeps its size when the sprite is stretched.</summary>
    public const string Borders = "borders.json";

    /// <summary>Raise it when sprites have to be drawn anew.</summary>
    const int Version = 2;

    sealed record Border(float left, float top, float right, float bottom);

    public static IEnumerable<string> Draw(Part part)
    {
        foreach (var folder in part.Sources("*").Where(IsDrawn).GroupBy(f => Path.GetDirectoryName(f)!))
        {
            var (made, borders) = (part.MadeFrom(folder.Key), Path.Combine(folder.Key, Borders));
            Stamp.Update(Path.Combine(made, "sprites"), File.Exists(borders) ? folder.Append(borders) : folder, Version, () => Draw([.. folder.Order(StringComparer.Ordinal)], borders, part, made));
            foreach (var file in Made(made)) yield return file;
        }
    }

    /// <summary>It becomes a sprite, and is not needed itself.</summary>
    public static bool IsDrawn(string file) =>
        Path.GetExtension(file) == ".svg" || (Path.GetExtension(file) == ".png" && File.Exists(Path.Combine(Path.GetDirectoryName(file)!, Borders)));

    static IEnumerable<string> Made(string folder) => Directory.EnumerateFiles(folder, "*.jsonc").Concat(Directory.EnumerateFiles(folder, "page*.qoi"));

    static void Draw(string[] files, string borders, Part part, string made)
    {
        foreach (var old in Made(made)) File.Delete(old);
        var border = File.Exists(borders) ? JsonSerializer.Deserialize<Dictionary<string, Border>>(File.ReadAllBytes(borders))! : [];

        var shelf = Directory.CreateDirectory(Path.Combine(part.Made, "..", "..", "drawn")).FullName;
        var drawings = files.AsParallel().AsOrdered().Select(file => Drawing.Of(file, shelf)).ToArray();
        var pages = Page.Arrange(drawings);
        Parallel.For(0, pages.Count, i => File.WriteAllBytes(Path.Combine(made, $"page{i}.qoi"), Qoi.Encode(pages[i].Width, pages[i].Height, pages[i].Paint())));

        for (int i = 0; i < pages.Count; i++)
            foreach (var (drawing, x, y) in pages[i].Places)
            {
                var b = border.GetValueOrDefault(drawing.Name) ?? new(0, 0, 0, 0);
                float w = pages[i].Width, h = pages[i].Height;
                File.WriteAllText(Path.Combine(made, drawing.Name + ".jsonc"), string.Create(CultureInfo.InvariantCulture,
                    $$"""{ "asset": "Sprite", "texture": "{{part.PathOf(made + "/page" + i)}}", "area": [{{x / w}}, {{y / h}}, {{drawing.Width / w}}, {{drawing.Height / h}}], "size": [{{drawing.Width / Drawing.Scale}}, {{drawing.Height / Drawing.Scale}}], "border": [{{b.left}}, {{b.bottom}}, {{b.right}}, {{b.top}}] }"""));
            }
    }
}
