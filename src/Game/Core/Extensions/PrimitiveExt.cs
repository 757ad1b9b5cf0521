namespace Velmora.Core;

/// <summary>Operations on texts and plain values.</summary>
public static class PrimitiveExt
{
    /// <summary>The text of a key in the player's language.</summary>
    public static string FromTable(this string key) => StringManager.Instance.GetString(key);

    public static string FromTableFormat(this string key, params object?[] args) =>
        StringManager.Instance.GetStringFormat(key, args);

    public static string EnumKey(this Enum value) => StringManager.GetEnumKey(value);

    public static string EnumDesc(this Enum value) => StringManager.GetEnumDesc(value);

    public static string AppendColorTag(this string text, Colour colour) =>
        $"<color={colour with { A = 1 }}>{text}</color>";

    /// <summary>
    /// The cosine of the angle between two directions on the ground; 0 when one of them points straight up.
    /// </summary>
    public static float DotXZ(this Vector3 a, Vector3 b) => Vector3.Dot(a.Flat.Normalised, b.Flat.Normalised);
}
