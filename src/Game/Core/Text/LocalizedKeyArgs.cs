namespace Velmora.Core;

/// <summary>
/// A text for the player, resolved only when it is shown, so that it follows the language. Arguments may be such
/// references too.
/// </summary>
public class LocalizedKeyArgs
{
    public string? key, format;
    public IReadOnlyList<object?>? args;

    public LocalizedKeyArgs(string? key_, params object?[] args_) => (key, args) = (key_, args_);

    /// <summary>A text with a line for each of these texts.</summary>
    public LocalizedKeyArgs(IReadOnlyList<LocalizedKeyArgs> subKeyArgs)
    {
        format = string.Join('\n', Enumerable.Range(0, subKeyArgs.Count).Select(i => $"{{{i}}}"));
        args = subKeyArgs;
    }

    /// <summary>A text that is shown as it is, in every language.</summary>
    public static LocalizedKeyArgs FromString(string text) => new("") { format = text };

    /// <summary>The display name of an enum's member.</summary>
    public static LocalizedKeyArgs FromEnum(Enum enumValue_) => new(StringManager.GetEnumKey(enumValue_));

    public static LocalizedKeyArgs FormatArgs(string format_, params object?[] args_) =>
        new("", args_) { format = format_ };

    public void SetFormatText(string format_) => format = format_;
    public void SetArgs(params object?[] args_) => args = args_;
    public void SetArgsLst(IReadOnlyList<object?> args_) => args = args_;

    public override string ToString()
    {
        if (args is not { Count: > 0 })
            return string.IsNullOrEmpty(key) ? format ?? "" : StringManager.Instance.GetString(key);
        if (!string.IsNullOrEmpty(format)) return string.Format(format, [.. args]);
        return string.IsNullOrEmpty(key) ? "" : StringManager.Instance.GetStringFormat(key, [.. args]);
    }
}
