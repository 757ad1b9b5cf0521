namespace Velmora.Core;

/// <summary>The texts of the current language by key.</summary>
public sealed class StringManager
{
    public static StringManager Instance { get; } = new();

    /// <summary>"" for a key that no table has.</summary>
    public string GetString(string key) => "";

    public string GetStringFormat(string key, params object?[] args) => string.Format(GetString(key), args);

    /// <summary>The current language's text out of several in one; plain text stays as it is.</summary>
    public static string GetJsonTableString(string jsonOrText) => jsonOrText;

    public static string GetEnumKey(Enum value) => $"{value.GetType().Name}.{value}.Name";
}
