using System.Globalization;
using System.Text.Json;

namespace Velmora.ContentBuilder;

/// <summary>
/// Draws the vector pictures of a folder, and writes a sprite for each: "sprites/star.svg" becomes the asset
/// "sprites/star". Where there are borders, painted pictures become sprites too.
/// </summary>
static class SpriteBook
{
    /// <summary>
    /// The file that tells for the sprites of its folder how much of each edge keeps its size when they are stretched.
    /// </summary>
    public const string Borders = "borders.json";

    /// <summary>The version of the sprites' form. Raise it when they have to be drawn anew.</summary>
    const int Version = 3;

    sealed record Border(float left, float top, float right, float bottom)
    {
        public static readonly Border None = new(0, 0, 0, 0);
    }

    public static IEnumerable<string> Draw(Part part) =>
        part.Sources("*").Where(IsDrawn)
        .GroupBy(file => Path.GetDirectoryName(file)!)
        .SelectMany(folder => Draw(part, folder, Path.Combine(folder.Key, Borders)));

    static IEnumerable<string> Draw(Part part, IEnumerable<string> pictures, string bordersFile)
    {
        bool hasBorders = File.Exists(bordersFile);
        var borders = new Lazy<Dictionary<string, Border>>(() => hasBorders ? ReadBorders(bordersFile) : []);
        return pictures.AsParallel().SelectMany(source =>
        {
            var made = part.MadeFrom(source);
            var pixels = Path.ChangeExtension(made, "qoi");
            var sprite = Path.ChangeExtension(made, "jsonc");
            Workshop.Make(pixels, hasBorders ? [source, bordersFile] : [source], Version, () =>
            {
                var drawing = Drawing.Of(source);
                int width = drawing.Pixels.Width;
                int height = drawing.Pixels.Height;
                var bytes = drawing.Pixels.Bytes;
                var border = borders.Value.GetValueOrDefault(Path.GetFileNameWithoutExtension(source), Border.None);
                File.WriteAllBytes(pixels, Qoi.Encode(width, height, bytes));
                File.WriteAllText(sprite, Describe(drawing, border, part.PathOf(Path.ChangeExtension(made, null))));
            });
            return new[] { pixels, sprite };
        });
    }

    static Dictionary<string, Border> ReadBorders(string file) =>
        JsonSerializer.Deserialize<Dictionary<string, Border>>(File.ReadAllBytes(file))!;

    /// <summary>Whether a sprite is drawn from the file, which is not needed itself then.</summary>
    public static bool IsDrawn(string file) => Path.GetExtension(file) switch
    {
        ".svg" => true,
        ".png" => File.Exists(Path.Combine(Path.GetDirectoryName(file)!, Borders)),
        _ => false,
    };

    static string Describe(Drawing drawing, Border border, string picture)
    {
        var size = drawing.Size;
        var area = drawing.Area;
        var place = Numbers(area.X, area.Y, area.Width, area.Height);
        var units = Numbers(size.X, size.Y);
        var edges = Numbers(border.left, border.bottom, border.right, border.top);
        var fields = $$""" "area": {{place}}, "size": {{units}}, "border": {{edges}} """;
        return $$"""{ "asset": "Sprite", "texture": "{{picture}}",{{fields}}}""";
    }

    static string Numbers(params float[] values) =>
        $"[{string.Join(", ", values.Select(value => value.ToString(CultureInfo.InvariantCulture)))}]";
}
