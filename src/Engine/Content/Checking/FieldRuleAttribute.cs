namespace Velmora.Engine;

/// <summary>A rule for the value of an authored field. Only the content check asks, and only when there is a value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class FieldRuleAttribute : Attribute
{
    /// <summary>One sentence for each way in which the value breaks it.</summary>
    public abstract IEnumerable<string> FindMistakes(object value);
}
