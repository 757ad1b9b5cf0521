namespace Velmora.Core;

/// <summary>Named text styles: colour, size, outline and shadow.</summary>
public sealed class ColorPalette : DataAsset
{
    /// <summary>The styles. If two have the same name, the first one counts.</summary>
    [Authored] public List<ColorElement> listColor = [];

    List<string>? _listKeyCache;

    public List<string> listKey => _listKeyCache ??= [.. listColor.Select(c => c.nameKey).Where(key => key != "")];

    /// <summary>
    /// The colour under the enum's full type name and member name, ignoring case; black when there is none.
    /// </summary>
    public Colour GetColor(Enum enumValue_)
    {
        GetColor(enumValue_, out var found);
        return found?.font.color ?? Colour.Black;
    }

    /// <inheritdoc cref="GetColor(Enum)"/>
    public void GetColor(Enum enumValue_, out ColorElement? color_)
    {
        var key = $"{enumValue_.GetType().FullName}.{enumValue_}";
        color_ = listColor.Find(c => c.nameKey.Equals(key, StringComparison.OrdinalIgnoreCase));
    }

    [ContentKind]
    public sealed class ColorElement
    {
        /// <summary>
        /// The name by which texts and code ask for the style: "negative", or a member such as "EItemGrade.eRare".
        /// </summary>
        [Authored] public string nameKey = "";

        /// <summary>A note for authors that shows what the style is for. The game does not use it.</summary>
        [Authored] public string sampleText = "";

        /// <summary>The colour and the size of the letters.</summary>
        [Authored] public TextFont font = new();

        /// <summary>The outline of the letters; a transparent colour = none.</summary>
        [Authored] public TextColorEffect outline = new() { size = new(1) };

        /// <summary>The shadow of the letters; a transparent colour = none.</summary>
        [Authored] public TextColorEffect shadow = new() { size = new(3) };

        /// <summary>The palette to which the style belongs.</summary>
        public ColorPalette? parent;

        public bool hasOutline => outline.color != Colour.Clear;
        public bool hasShadow => shadow.color != Colour.Clear;

        /// <summary>Gives a text this style.</summary>
        public void Apply(Text text)
        {
            text.Colour = font.color;
            text.BestFit = font.resizeMin != font.fontSize;
            if (text.BestFit)
            {
                text.MinSize = font.resizeMin;
                text.MaxSize = font.fontSize;
            }
            if (hasOutline || hasShadow)
            {
                text.SetEffect<TextShadow>(hasShadow ? (shadow.color, shadow.size) : null);
                text.SetEffect<TextOutline>(hasOutline ? (outline.color, outline.size) : null);
            }
            if (text.Object.Get<LocalizedText>() is { } localized) localized.colorKey = nameKey;
        }
    }

    [ContentKind]
    public sealed class TextFont
    {
        [Authored] public Colour color = Colour.White;

        /// <summary>The size of the letters while there is room.</summary>
        [Authored] public int fontSize = 32;

        /// <summary>The size down to which letters shrink when there is little room.</summary>
        [Authored] public int resizeMin = 24;
    }

    [ContentKind]
    public sealed class TextColorEffect
    {
        [Authored] public Colour color = Colour.Clear;

        /// <summary>For a shadow its offset, for an outline its width.</summary>
        [Authored] public Vector2 size;
    }
}
