using System.Diagnostics.CodeAnalysis;

namespace Velmora.Server;

/// <summary>Why the server says no. Players read the text "Server:" and the member's name.</summary>
enum No { NotEnough, NotAllowed, Gone, NameTaken, BadName, BadCode, SignIn, Running, Busy }

/// <summary>Ends a request. Nothing of it remains.</summary>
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
    /// <summary>What a request names has to exist.</summary>
    public static T OrRefuse<T>([NotNull] this T? thing, No otherwise = No.Gone) where T : class => thing ?? throw new Refusal(otherwise);
}
