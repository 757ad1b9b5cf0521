/*
 * Evaluates by recursive descent straight on the text, without building a tree. Sum calls Product,
 * Product calls Factor, and Factor comes back to Sum for brackets and indexes, which is how * / %
 * bind tighter than + and -. The methods share the position "at" and leave it behind what they
 * have read, so an instance serves one evaluation. A mistake ends the evaluation with an
 * exception.
 */
using System.Globalization;

namespace Velmora.Engine;

/// <summary>
/// Works out what stands after "$": numbers, parameters, their
/// members (at.x) and items (at[0]), + - * / % and brackets.
/// </summary>
sealed class Formula(string text, Parameters known, ContentNode place)
{
    int at;

    /// <summary>
    /// Starts at a factor, not a sum, because the text is a lone name or one bracketed formula: "a
    /// + b" has to arrive as "(a + b)".
    /// </summary>
    public static ContentNode Evaluate(string text, Parameters known, ContentNode place) =>
        new Formula(text, known, place).Factor();

    ContentNode Sum()
    {
        // Looping instead of recursing groups from the left: 10 - 4 - 3 is 6 - 3, so 3.
        var value = Product();
        while (Take("+-") is { } sign) value = Calculate(value, sign, Product());
        return value;
    }

    ContentNode Product()
    {
        var value = Factor();
        while (Take("*/%") is { } sign) value = Calculate(value, sign, Factor());
        return value;
    }

    ContentNode Factor()
    {
        // Subtracting from 0 keeps a zero positive, where negation would make it "-0" in a text.
        if (Take("-") is not null) return place.WithNumber(0 - NumberOf(Factor()));
        if (Take("(") is not null) return SumUpTo(")");
        // Take skips blanks even when it finds nothing, so "at" already stands on the factor's
        // first character.
        if (at < text.Length && char.IsAsciiDigit(text[at])) return Number();

        var value = known.Find(Name(), place);
        while (Take(".[") is { } sign) value = sign == '.' ? MemberOf(value, Name()) : ItemOf(value, SumUpTo("]"));
        return value;
    }

    ContentNode SumUpTo(string bracket)
    {
        var value = Sum();
        return Take(bracket) is null ? throw Wrong($"expected \"{bracket}\" or one of + - * / %") : value;
    }

    ContentNode Number()
    {
        var digits = TakeWhile(c => char.IsAsciiDigit(c) || c == '.');
        return double.TryParse(digits, CultureInfo.InvariantCulture, out double number)
            ? place.WithNumber(number)
            : throw Wrong($"{digits} is no number");
    }

    string Name()
    {
        var name = TakeWhile(c => char.IsLetterOrDigit(c) || c == '_');
        return name != "" ? name : throw Wrong("expected a number or a parameter's name, without \"$\"");
    }

    ContentNode MemberOf(ContentNode record, string name) =>
        record[name] ?? throw Wrong($"{record} has no \"{name}\"");

    /// <summary>
    /// A fractional index such as 1.5 fails to parse as an int and is reported like one out of
    /// range.
    /// </summary>
    ContentNode ItemOf(ContentNode list, ContentNode index) =>
        int.TryParse(index.Text, out int i) && i >= 0 && i < list.Items.Count
            ? list.Items[i]
            : throw Wrong($"{list} has no item {index}");

    ContentNode Calculate(ContentNode left, char sign, ContentNode right)
    {
        double a = NumberOf(left), b = NumberOf(right);
        double result = sign switch { '+' => a + b, '-' => a - b, '*' => a * b, '/' => a / b, _ => a % b };
        // Catches 1 / 0, which is infinite, and 0 / 0 or 5 % 0, which are NaN.
        if (!double.IsFinite(result)) throw Wrong($"{left} {sign} {right} has no result");
        // Each step is rounded to nine decimals, so 1 / 3 * 3 gives 0.999999999.
        return place.WithNumber(result);
    }

    double NumberOf(ContentNode value) => value.Kind == NodeKind.Number
        ? double.Parse(value.Text, CultureInfo.InvariantCulture)
        : throw Wrong($"{value} is no number");

    /// <summary>Skips blanks, then takes the next character when it is one of these.</summary>
    char? Take(string signs)
    {
        TakeWhile(char.IsWhiteSpace);
        return at < text.Length && signs.Contains(text[at]) ? text[at++] : null;
    }

    string TakeWhile(Func<char, bool> fits)
    {
        int start = at;
        while (at < text.Length && fits(text[at])) at++;
        return text[start..at];
    }

    MistakeException Wrong(string reason) => new(place, $"In ${text}: {reason}");
}
