using System.Globalization;
using System.Text.Json;

namespace Velmora.ContentBuilder;

/// <summary>Draws the vector pictures of a folder, and writes a sprite for each: "sprites/star.svg" becomes the asset "sprites/star". Where there are borders, painted pictures become sprites too.</summary>
static class SpriteBook
{
    /// <summary>Tells for the sprites of its folder how much of each edge keeps its size when the sprite is stretched.</summary>
    public const string Borders = "borders.json";

    /// <summary>Raise it when sprites have to be drawn anew.</summary>
    const int Version = 3;

    sealed record Border(float left, float top, float right, float bottom);

    public static IEnumerable<string> Draw(Part part) => part.Sources("*").Where(IsDrawn).GroupBy(file => Path.GetDirectoryName(file)!).SelectMany(folder =>
    {
        var borders = Path.Combine(folder.Key, Borders);
        bool hasBorders = File.Exists(borders);
        var known = new Lazy<Dictionary<string, Border>>(() => hasBorders ? JsonSerializer.Deserialize<Dictionary<string, Border>>(File.ReadAllBytes(borders))! : []);
        return folder.AsParallel().SelectMany(source =>
        {
            var made = part.MadeFrom(source);
            var (picture, sprite) = (Path.ChangeExtension(made, "qoi"), Path.ChangeExtension(made, "jsonc"));
            Workshop.Make(picture, hasBorders ? [source, borders] : [source], Version, () =>
            {
                var drawing = Drawing.Of(source);
                File.WriteAllBytes(picture, Qoi.Encode(drawing.Pixels.Width, drawing.Pixels.Height, drawing.Pixels.Bytes));
                File.WriteAllText(sprite, Describe(drawing, known.Value.GetValueOrDefault(Path.GetFileNameWithoutExtension(source)) ?? new(0, 0, 0, 0), part.PathOf(Path.ChangeExtension(made, null))));
            });
            return new[] { picture, sprite };
        });
    });

    /// <summary>It becomes a sprite, and is not needed itself.</summary>
    public static bool IsDrawn(string file) =>
        Path.GetExtension(file) == ".svg" || (Path.GetExtension(file) == ".png" && File.Exists(Path.Combine(Path.GetDirectoryName(file)!, Borders)));

    static string Describe(Drawing drawing, Border border, string picture)
    {
        var (size, area) = (drawing.Size, drawing.Area);
        return string.Create(CultureInfo.InvariantCulture,
            $$"""{ "asset": "Sprite", "texture": "{{picture}}", "area": [{{area.X}}, {{area.Y}}, {{area.Width}}, {{area.Height}}], "size": [{{size.X}}, {{size.Y}}], "border": [{{border.left}}, {{border.bottom}}, {{border.right}}, {{border.top}}] }""");
    }
}
