namespace Velmora.Core;

/// <summary>Sets a text widget's localized text, which then follows changes of language.</summary>
public static class LocalizedTextExt
{
    public static void SetKey(this Text text, string key_) => text.SetKeyArgs(new(key_));

    /// <summary>Shows the name of an enum's member.</summary>
    public static void SetKey(this Text text, Enum enumValue_) =>
        text.SetKeyArgs(LocalizedKeyArgs.FromEnum(enumValue_));

    public static void SetKeyFormat(this Text text, string key_, params object?[] args_) =>
        text.SetKeyArgs(new(key_, args_));

    /// <summary>Shows several texts, with a line for each.</summary>
    public static void SetListKeyArgs(this Text text, IReadOnlyList<LocalizedKeyArgs> lstKeyArgs_) =>
        text.SetKeyArgs(new(lstKeyArgs_));

    public static void SetKeyArgs(this Text text, LocalizedKeyArgs keyArgs_) =>
        text.Object.GetOrAdd<LocalizedText>().SetKeyArgs(keyArgs_);
}
