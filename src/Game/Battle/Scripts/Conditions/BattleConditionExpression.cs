using System.Text.RegularExpressions;

namespace Velmora.Battle;

public enum BattleConditionSource { SkillActivator, Target, Global, Constant = 1000 }

public enum BattleConditionType
{
    /// <summary>1 when the unit carries the user's buff mark of that name, else 0.</summary>
    Mark,

    /// <summary>
    /// How many objects the unit has registered under that name; for an object, 1 when it has that name.
    /// </summary>
    Alias,

    /// <summary>The user's level of the skill of that name; without a name, the level of this use.</summary>
    SkillLevel,

    /// <summary>The user's parameter of that name, cut to a whole number.</summary>
    Parameter,

    Random1_100,

    /// <summary>The number of units hit so far. Only effects and a projectile's events know it.</summary>
    HitCount,

    Bullet,
}

/// <summary>Compares a fact of the battle with a number, or with another fact.</summary>
[ContentKind]
public sealed partial class BattleConditionExpression
{
    static readonly string[] lstOperator = ["=", "!=", ">", ">=", "<", "<=", "홀수", "짝수"];

    /// <summary>The left side of the comparison: whose fact, of which kind, and under which name.</summary>
    [Authored] public BattleConditionSource from;

    /// <summary>The kind of fact that is compared.</summary>
    [Authored] public BattleConditionType type;

    /// <summary>The name of the fact that is compared, such as that of a buff's mark or a parameter.</summary>
    [Authored] public string name = "";

    [Authored] public EOperator eOperator;

    /// <summary>The number on the right side, unless a second fact stands there.</summary>
    [Authored] public int value;

    [Authored] public BattleConditionSource rSource = BattleConditionSource.Constant;
    [Authored] public BattleConditionType rType;
    [Authored] public string rName = "";

    public bool Check(in TargetData target, SkillUseData use, int hitCount)
    {
        int left = _GetTypeValue(type, from, name, target, use, hitCount);
        bool isConstant = rSource == BattleConditionSource.Constant;
        int right = isConstant ? value : _GetTypeValue(rType, rSource, rName, target, use, hitCount);
        return eOperator.CompareValue(left, right);
    }

    static int _GetTypeValue(
        BattleConditionType type, BattleConditionSource from, string name,
        in TargetData target, SkillUseData use, int hitCount)
    {
        var user = use.activatorEntity;
        var unit = from switch
        {
            BattleConditionSource.SkillActivator => user,
            BattleConditionSource.Target => target.GetEntity(),
            _ => null,
        };
        var aimedObject = from == BattleConditionSource.Target ? target.GetBattleObject() : null;

        return type switch
        {
            BattleConditionType.Mark => unit?.HasMarkBuff(user, name) == true ? 1 : 0,
            BattleConditionType.Alias when aimedObject =>
                aimedObject.alias.Equals(name, StringComparison.OrdinalIgnoreCase) ? 1 : 0,
            BattleConditionType.Alias => unit?.CountAlias(name) ?? 0,
            BattleConditionType.SkillLevel => name == "" ? use.skillLv : user.skillManager.GetSkillLevel(name),
            BattleConditionType.Parameter => (int)user.GetParamNumber(name),
            BattleConditionType.Random1_100 => Chance.Within(1, 100),
            BattleConditionType.HitCount => hitCount,
            _ => 0,
        };
    }

    // ---- the text form: Type@Source:name, an operator, and a number or a second fact ----

    public override string ToString() => $"{type}@{from}:{name}{lstOperator[(int)eOperator]}{value}";

    const string LeftFact = @"(?<type>\w+)(@(?<from>\w+))?(:(?<name>[\w,]*))?";
    const string RightFact = @"(?<rType>\w+)(@(?<rFrom>\w+))?(:(?<rName>[\w,]*))?";

    [GeneratedRegex($@"^{LeftFact}(?<operator>[!><=]+)((?<no>-?\d+)|{RightFact})$")]
    private static partial Regex TextForm();

    /// <summary>Reads the text form, in which the user is the default source. Returns what is wrong, or "".</summary>
    public string FromString(string condition)
    {
        var parts = TextForm().Match(condition.Replace(" ", "")) is { Success: true } match ? match.Groups : null;
        if (parts is null) return "expression format error! (ex. Mark@SkillActivator:마크이름>=5)";

        name = parts["name"].Value;
        rName = parts["rName"].Value;
        string mistake = ReadFact(parts["type"].Value, parts["from"].Value, out type, out from);
        if (mistake != "") return mistake;

        eOperator = (EOperator)Array.IndexOf(lstOperator, parts["operator"].Value);
        if (eOperator < 0) return "Operand error! > >= < <=";

        if (parts["rType"].Success) return ReadFact(parts["rType"].Value, parts["rFrom"].Value, out rType, out rSource);
        return int.TryParse(parts["no"].Value, out value) ? "" : $"Value({parts["no"].Value}) Parse error!";
    }

    static string ReadFact(string kind, string source, out BattleConditionType type, out BattleConditionSource from)
    {
        from = BattleConditionSource.SkillActivator;
        if (!Enum.TryParse(kind, out type)) return $"ConditionType ({kind}) error!";
        return source == "" || Enum.TryParse(source, out from) ? "" : $"EntityTarget({source}) error!";
    }
}
