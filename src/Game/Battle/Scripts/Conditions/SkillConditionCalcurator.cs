namespace Velmora.Battle;

/// <summary>
/// A condition's expression, parsed once into a tree. "&amp;&amp;" binds tighter than "||", and the right side is
/// asked only when it matters. An unknown name is false, and so is all of an expression that can't be read.
/// </summary>
sealed class SkillConditionCalcurator
{
    /// <summary>A comparison, or two terms joined. A term with neither is false.</summary>
    sealed record Term(
        BattleConditionExpression? Comparison = null, Term? Left = null, Term? Right = null, bool NeedsBoth = false)
    {
        public bool Check(in TargetData target, SkillUseData use, int hitCount)
        {
            if (Left is null || Right is null) return Comparison?.Check(target, use, hitCount) ?? false;
            bool left = Left.Check(target, use, hitCount);
            return left == NeedsBoth ? Right.Check(target, use, hitCount) : left;
        }
    }

    static readonly char[] keywords = ['(', ')', '&', '|'];

    public readonly List<string> Mistakes = [];

    readonly List<BattleConditionExpressionName> conditions;
    readonly string text;
    readonly Term whole;
    int position;
    bool isBroken;

    public SkillConditionCalcurator(string mix, List<BattleConditionExpressionName> conditions)
    {
        (this.conditions, text) = (conditions, Normalised(mix));
        whole = mix is "" or "&&" or "||" ? JoinAll(needsBoth: mix != "||") : ReadWhole();
    }

    public bool Check(in TargetData target, SkillUseData use, int hitCount) => whole.Check(target, use, hitCount);

    public static string[] NamesIn(string expression) =>
        Normalised(expression).Split(keywords, StringSplitOptions.RemoveEmptyEntries);

    static string Normalised(string expression) => expression.Replace(" ", "").Replace("||", "|").Replace("&&", "&");

    Term JoinAll(bool needsBoth) =>
        conditions.Select(named => new Term(named.condition))
            .Aggregate((left, right) => new(null, left, right, needsBoth));

    Term ReadWhole()
    {
        var term = ReadAny();
        if (!isBroken && position == text.Length) return term;
        Mistakes.Add("조건 구문 확인바랍니다. " + text);
        return new();
    }

    Term ReadAny()
    {
        var term = ReadAll();
        while (Take('|')) term = new(null, term, ReadAll());
        return term;
    }

    Term ReadAll()
    {
        var term = ReadOne();
        while (Take('&')) term = new(null, term, ReadOne(), NeedsBoth: true);
        return term;
    }

    Term ReadOne()
    {
        if (!Take('(')) return ReadName();
        var group = ReadAny();

        // The end of the text closes an open group.
        isBroken |= !Take(')') && position < text.Length;
        return group;
    }

    Term ReadName()
    {
        int end = text.IndexOfAny(keywords, position) is >= 0 and var found ? found : text.Length;
        string name = text[position..end];
        position = end;

        var comparison = conditions.Find(named => named.name == name)?.condition;
        if (name == "") isBroken = true;
        else if (comparison is null) Mistakes.Add($"조건에 사용된 {name}를 찾을 수 없습니다.");
        return new(comparison);
    }

    bool Take(char keyword)
    {
        bool isNext = position < text.Length && text[position] == keyword;
        if (isNext) position++;
        return isNext;
    }
}
