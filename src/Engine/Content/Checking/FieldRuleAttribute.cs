namespace Velmora.Engine;

/// <summary>A rule for an authored field's value. Only the content check asks it, and only when there is one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class FieldRuleAttribute : Attribute
{
    /// <summary>Finds what is wrong with the value, with a sentence for each mistake.</summary>
    public abstract IEnumerable<string> FindMistakes(object value);
}
