using System.Diagnostics.CodeAnalysis;

namespace Velmora.Server;

/// <summary>Why a request is refused. Players read the text with the key "Server:" + the member's name.</summary>
enum No
{
    NotEnough, NotAllowed, NoBed, Gone, NameTaken, BadName, BadCode, SignIn,

    // Trouble of the server's own.
    StoreInUse, Busy, Damaged, DiskFull, Forbidden, TooNew,
}

/// <summary>Refuses the current request; its transaction is rolled back.</summary>
sealed class Refusal(No why) : Exception(why.ToString())
{
    public No Why => why;

    public static void Unless(bool isRight, No otherwise = No.NotAllowed)
    {
        if (!isRight) throw new Refusal(otherwise);
    }

    /// <summary>What a failed request is refused with.</summary>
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

    /// <summary>The key of the player's text.</summary>
    public static string KeyOf(No why) => $"Server:{why}";
}

static class RefusalExtensions
{
    /// <summary>Refuses the request when the value is null.</summary>
    public static T OrRefuse<T>([NotNull] this T? thing, No otherwise = No.Gone) where T : class =>
        thing ?? throw new Refusal(otherwise);
}
