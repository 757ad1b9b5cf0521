using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// A wave in one line: "goblin -1,2 1,4 boar 0,6 / goblin 0,0 3,1 boar -3,5 devil". A foe's name is followed by its
/// places as x,z; a slash parts the variants; "devil" calls him when a stage is won with that variant.
/// </summary>
public sealed record WaveLine(IReadOnlyList<WaveLine.Variant> Variants) : IParsable<WaveLine>
{
    public const string DevilCallPath = "gamecommon/arenas/DevilCall";

    public sealed record Variant(IReadOnlyList<Spot> Spots, bool CallsDevil);

    /// <param name="Foe">The key of the foe's stats, as in "monster_goblin" or "captain_boar".</param>
    public sealed record Spot(string Foe, Vector3 Position)
    {
        /// <summary>
        /// The foe's template. It is read together with the arena, so that preloading an arena preloads its foes.
        /// </summary>
        public Unit? Template { get; } = Assets.Load<SceneObject>(UnitFactory.FoePath(Foe))?.Get<Unit>();
    }

    public IEnumerable<Unit> Foes =>
        Variants.SelectMany(variant => variant.Spots).Select(spot => spot.Template).OfType<Unit>();

    /// <summary>Gives the wave one inactive child for each variant, with its foes in their places.</summary>
    public void PlaceBelow(SceneObject wave)
    {
        foreach (var (spots, callsDevil) in Variants)
        {
            var variant = new SceneObject("Variant", wave) { Active = false };
            foreach (var spot in spots) spot.Template?.Copy(variant).Position = spot.Position;
            if (callsDevil) ResourceManager.LoadOrCache<SceneObject>(DevilCallPath, true)?.Copy(variant);
        }
    }

    public static WaveLine Parse(string text, IFormatProvider? provider) =>
        new([.. text.Split('/').Select(ParseVariant)]);

    public static bool TryParse(string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out WaveLine line)
    {
        try { line = Parse(text ?? "", provider); }
        catch (FormatException) { line = null; }
        return line is not null;
    }

    static Variant ParseVariant(string text)
    {
        List<string> words = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        bool callsDevil = words.Remove("devil");
        if (words.Count == 0 || !IsName(words[0]))
            throw new FormatException($"\"{text.Trim()}\" must begin with a foe, as in \"goblin -1,2 1,4\"");

        List<Spot> spots = [];
        string foe = "";
        foreach (var (index, word) in words.Index())
        {
            if (!IsName(word)) spots.Add(new(foe, ParsePlace(word)));
            else if (words.GetAt(index + 1) is { } next && !IsName(next)) foe = StatNameOf(word);
            else throw new FormatException($"\"{word}\" needs a place, as in \"{word} -1,2\"");
        }
        return new(spots, callsDevil);
    }

    static bool IsName(string word) => char.IsLetter(word[0]);

    /// <summary>The key of the stats that a word in the line means: "monster_" may be left out.</summary>
    static string StatNameOf(string word) => word.Contains('_') ? word : $"monster_{word}";

    static Vector3 ParsePlace(string word) =>
        word.Split(',') is [var left, var right] && IsNumber(left, out float x) && IsNumber(right, out float z)
            ? new(x, 0, z)
            : throw new FormatException($"\"{word}\" is no place; write x,z as in -1,2.5");

    static bool IsNumber(string text, out float number) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
