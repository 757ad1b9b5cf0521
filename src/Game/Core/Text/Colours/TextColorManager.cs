using System.Text.RegularExpressions;

namespace Velmora.Core;

/// <summary>Looks up the palette's text styles by name.</summary>
public sealed partial class TextColorManager : MonoSingleton<TextColorManager>
{
    const string Mark = "<color=@";

    readonly Dictionary<string, ColorPalette.ColorElement> dicColor = [];

    readonly List<string> _listColorKeyCache = [];

    /// <summary>The names of all styles, in the order of the palette.</summary>
    public List<string> listColorKey
    {
        get
        {
            Init();
            return _listColorKeyCache;
        }
    }

    protected override void OnStarted() => Init();

    protected override void _Initialize()
    {
        const string PalettePath = "GameCommon/TextColorPalette/ColorPalette";
        if (ResourceManager.LoadOrCache<ColorPalette>(PalettePath, true) is not { } palette) return;
        foreach (var element in palette.listColor)
        {
            if (!dicColor.TryAdd(element.nameKey, element)) continue;
            _listColorKeyCache.Add(element.nameKey);
            element.parent = palette;
        }
    }

    public bool HasKey(string key_)
    {
        Init();
        return dicColor.ContainsKey(key_);
    }

    /// <summary>The style of that name. An unknown name is logged and gives null.</summary>
    public ColorPalette.ColorElement? GetColorElement(string key_)
    {
        if (HasKey(key_)) return dicColor[key_];
        Debug.LogError("Color Element를 찾을 수 없습니다. Key : " + key_);
        return null;
    }

    public ColorPalette.ColorElement? GetColorElement(Enum enumValue_) => GetColorElement(KeyOf(enumValue_));

    /// <summary>The colour of the style of that name; transparent for one that the palette lacks.</summary>
    public Colour GetColor(string key_) => GetColorElement(key_)?.font.color ?? Colour.Clear;

    public Colour GetColor(Enum enumValue_) => GetColor(KeyOf(enumValue_));

    static string KeyOf(Enum value) => $"{value.GetType().Name}.{value}";

    /// <summary>
    /// Replaces the palette name in "&lt;color=@negative&gt;…&lt;/color&gt;" by its colour. Each call handles the first
    /// name in the text; the tag of an unknown name is removed.
    /// </summary>
    public static string ReplaceColorKey(string str_)
    {
        if (!str_.Contains(Mark) || ColourMark().Match(str_) is not { Success: true } match) return str_;
        var key = match.Groups["colorKey"].Value;
        var colour = Instance.GetColor(key);
        return colour == Colour.Clear
            ? str_.Replace(match.Value, match.Groups["body"].Value)
            : str_.Replace($"{Mark}{key}>", $"<color={colour with { A = 1 }}>");
    }

    [GeneratedRegex(@"<color=@(?<colorKey>[\w._\-:]+)>(?<body>[\W\w]+)</color>")]
    private static partial Regex ColourMark();
}
