using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine.Tests;

/// <summary>Comparisons that name, when they fail, what was compared and the value that it had.</summary>
static class Expect
{
    /// <param name="context">Begins the message, for instance with the case at hand in a test of several.</param>
    public static void Above<T>(
        T limit, T value, string context = "", [CallerArgumentExpression(nameof(value))] string what = "")
        where T : IComparisonOperators<T, T, bool> => Check(value > limit, context, what, value, $"above {limit}");

    /// <inheritdoc cref="Above"/>
    public static void AtLeast<T>(
        T limit, T value, string context = "", [CallerArgumentExpression(nameof(value))] string what = "")
        where T : IComparisonOperators<T, T, bool> => Check(value >= limit, context, what, value, $"at least {limit}");

    /// <inheritdoc cref="Above"/>
    public static void Below<T>(
        T limit, T value, string context = "", [CallerArgumentExpression(nameof(value))] string what = "")
        where T : IComparisonOperators<T, T, bool> => Check(value < limit, context, what, value, $"below {limit}");

    /// <summary>Like Assert.Equal, for a test that goes through several cases.</summary>
    /// <inheritdoc cref="Above"/>
    public static void Equal<T>(
        T expected, T value, string context, [CallerArgumentExpression(nameof(value))] string what = "") =>
        Check(EqualityComparer<T>.Default.Equals(expected, value), context, what, value, $"{expected}");

    /// <param name="within">The greatest distance from there that is allowed.</param>
    /// <inheritdoc cref="Above"/>
    public static void Near(
        Vector3 expected, Vector3 value, float within, string context = "",
        [CallerArgumentExpression(nameof(value))] string what = "") =>
        Check(Vector3.Distance(expected, value) <= within, context, what, value, $"within {within} of {expected}");

    static void Check<T>(bool isMet, string context, string what, T value, string expected)
    {
        if (isMet) return;
        string start = context == "" ? "" : $"{context}: ";
        Assert.Fail($"{start}{what} is {value}, but should be {expected}");
    }
}
