using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Velmora.Server;

/// <summary>Why a request is refused. Players read the text with the key "Server:" + the member's name.</summary>
enum No
{
    NotEnough, NotAllowed, NoBed, Gone, NameTaken, BadName, BadCode, SignIn, OtherVersion, Maintenance, Crowd,

    // These are troubles of the server's own.
    StoreInUse, Busy, Damaged, DiskFull, Forbidden, TooNew,
}

/// <summary>
/// Refuses the current request; its transaction is rolled back. The message is for the log: it holds the condition that
/// was not met, and the line where it stands.
/// </summary>
/// <param name="condition">
/// The condition that was not met, as it stands in the code or in words. Never put a secret of a player's into it.
/// </param>
sealed class Refusal(
    No why, string condition = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    : Exception(Describe(why, condition, file, line))
{
    static readonly string sources = $"src{Path.DirectorySeparatorChar}";

    public No Why => why;

    public static void Unless(
        bool isRight, No otherwise = No.NotAllowed, [CallerArgumentExpression(nameof(isRight))] string condition = "",
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (!isRight) throw new Refusal(otherwise, condition, file, line);
    }

    static string Describe(No why, string condition, string file, int line)
    {
        // What comes before belongs to the machine that has built the program.
        var place = $"{file[Math.Max(0, file.LastIndexOf(sources, StringComparison.Ordinal))..]}:{line}";
        if (condition == "") return $"{why} ({place})";
        var inOneLine = string.Join(' ', condition.Split('\n', StringSplitOptions.TrimEntries));
        return $"{why} unless {inOneLine} ({place})";
    }

    /// <summary>Why a failed request is refused, as players are told.</summary>
    public static No ReasonOf(Exception failure) => failure is Refusal refusal
        ? refusal.Why
        : FileTroubles.Of(failure) switch
        {
            FileTrouble.Damaged => No.Damaged,
            FileTrouble.DiskFull => No.DiskFull,
            FileTrouble.Forbidden => No.Forbidden,
            FileTrouble.TooNew => No.TooNew,
            _ => No.Busy,
        };

    /// <summary>The key of the text that tells the player why.</summary>
    public static string KeyOf(No why) => $"Server:{why}";
}

static class RefusalExtensions
{
    /// <summary>Refuses the request when the value is null.</summary>
    public static T OrRefuse<T>(
        [NotNull] this T? thing, No otherwise = No.Gone,
        [CallerArgumentExpression(nameof(thing))] string condition = "",
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) where T : class =>
        thing ?? throw new Refusal(otherwise, condition, file, line);
}
