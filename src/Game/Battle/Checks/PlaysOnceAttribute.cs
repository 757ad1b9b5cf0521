namespace Velmora.Battle;

/// <summary>On the field of an effect that nobody stops: it must not loop.</summary>
public sealed class PlaysOnceAttribute : FieldRuleAttribute
{
    public override IEnumerable<string> FindMistakes(object value)
    {
        var effect = value as SceneObject ?? ((FXInfoBase)value).objFX;
        if (effect && FXHandler.Loops(effect)) yield return $"{effect.Name} loops, so it would never end";
    }
}
