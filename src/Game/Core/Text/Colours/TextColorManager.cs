using System.Text.RegularExpressions;

namespace Velmora.Core;

/// <summary>The looks of the game's palette by name.</summary>
public sealed partial class TextColorManager : MonoSingleton<TextColorManager>
{
    const string Mark = "<color=@";

    readonly Dictionary<string, ColorPalette.ColorElement> dicColor = [];

    readonly List<string> _listColorKeyCache = [];

    /// <summary>In the order of the palette.</summary>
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
        if (ResourceManager.LoadOrCache<ColorPalette>("GameCommon/TextColorPalette/ColorPalette", true) is not { } palette) return;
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

    /// <summary>None, and a word in the log, for a name that the palette lacks.</summary>
    public ColorPalette.ColorElement? GetColorElement(string key_)
    {
        if (HasKey(key_)) return dicColor[key_];
        Debug.LogError("Color Element를 찾을 수 없습니다. Key : " + key_);
        return null;
    }

    public ColorPalette.ColorElement? GetColorElement(Enum enumValue_) => GetColorElement(KeyOf(enumValue_));

    /// <summary>Transparent for a name that the palette lacks.</summary>
    public Colour GetColor(string key_) => GetColorElement(key_)?.font.color ?? Colour.Clear;

    public Colour GetColor(Enum enumValue_) => GetColor(KeyOf(enumValue_));

    static string KeyOf(Enum value) => $"{value.GetType().Name}.{value}";

    /// <summary>
    /// Turns "&lt;color=@negative&gt;…&lt;/color&gt;" into a mark that texts can draw. One name a call: the first in the text;
    /// a mark of an unknown name is taken away.
    /// </summary>
    public static string ReplaceColorKey(string str_)
    {
        if (!str_.Contains(Mark) || ColourMark().Match(str_) is not { Success: true } match) return str_;
        var key = match.Groups["colorKey"].Value;
        var colour = Instance.GetColor(key);
        return colour == Colour.Clear ? str_.Replace(match.Value, match.Groups["body"].Value) : str_.Replace($"{Mark}{key}>", $"<color={colour with { A = 1 }}>");
    }

    [GeneratedRegex(@"<color=@(?<colorKey>[\w._\-:]+)>(?<body>[\W\w]+)</color>")]
    private static partial Regex ColourMark();
}
