using System.Diagnostics.CodeAnalysis;

namespace Velmora.Server;

/// <summary>Why a request is refused. Players read the text with the key "Server:" + the member's name.</summary>
enum No { NotEnough, NotAllowed, NoBed, Gone, NameTaken, BadName, BadCode, SignIn, Running, Busy }

/// <summary>Refuses the current request; its transaction is rolled back.</summary>
sealed class Refusal(No why) : Exception(why.ToString())
{
    public No Why => why;

    public static void Unless(bool isRight, No otherwise = No.NotAllowed)
    {
        if (!isRight) throw new Refusal(otherwise);
    }
}

static class RefusalExtensions
{
    /// <summary>Refuses the request when the value is null.</summary>
    public static T OrRefuse<T>([NotNull] this T? thing, No otherwise = No.Gone) where T : class =>
        thing ?? throw new Refusal(otherwise);
}
