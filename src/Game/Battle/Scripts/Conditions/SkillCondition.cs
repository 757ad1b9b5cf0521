using System.Diagnostics.CodeAnalysis;

namespace Velmora.Battle;

/// <summary>A comparison with the name by which an expression refers to it.</summary>
[ContentKind]
public sealed class BattleConditionExpressionName
{
    [Authored] public string name = "";
    [Authored] public BattleConditionExpression condition = null!;
}

/// <summary>
/// When a step acts. Content writes the record, or all comparisons as one text: "Parameter:hawk >= 1 &amp;&amp;
/// (Alias:tag = 0 || Mark@Target:burn = 1)".
/// </summary>
[ContentKind]
public sealed class SkillCondition : IParsable<SkillCondition>, IChecked, IWarmsUp
{
    /// <summary>
    /// How the comparisons are joined: "&amp;&amp;" = all must hold, "||" = any, or an expression over their names.
    /// </summary>
    [Authored] public string mix = "&&";

    /// <summary>The comparisons; without any, the condition always holds.</summary>
    [Authored] public List<BattleConditionExpressionName> conditions = [];

    SkillConditionCalcurator? calculator;

    public bool Check(in TargetData target, SkillUseData use, int hitCount = 0)
    {
        if (conditions.Count == 0) return true;
        WarmUp();
        return calculator!.Check(target, use, hitCount);
    }

    public void WarmUp()
    {
        if (calculator is not null || conditions.Count == 0) return;
        calculator = Compile();
        foreach (var mistake in calculator.Mistakes) Debug.LogError(mistake);
    }

    SkillConditionCalcurator Compile() => new(mix, conditions);

    IEnumerable<string> IChecked.FindMistakes() => conditions.Count == 0 ? [] : Compile().Mistakes;

    /// <summary>Reads the text form, in which each comparison is its own name.</summary>
    public static SkillCondition Parse(string text, IFormatProvider? provider = null)
    {
        var parsed = new SkillCondition { mix = text };
        foreach (var term in SkillConditionCalcurator.NamesIn(text))
        {
            var comparison = new BattleConditionExpression();
            if (comparison.FromString(term) is not "" and var mistake) throw new FormatException($"{term}: {mistake}");
            parsed.conditions.Add(new() { name = term, condition = comparison });
        }
        return parsed;
    }

    static bool IParsable<SkillCondition>.TryParse(
        string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out SkillCondition parsed)
    {
        try { parsed = Parse(text ?? ""); }
        catch (FormatException) { parsed = null; }
        return parsed is not null;
    }
}
