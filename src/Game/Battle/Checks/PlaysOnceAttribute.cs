namespace Velmora.Battle;

/// <summary>On an effect or sound that nobody stops, so it must not loop.</summary>
public sealed class PlaysOnceAttribute : FieldRuleAttribute
{
    public override IEnumerable<string> FindMistakes(object value)
    {
        if (FindLoop(value) is { } loop) yield return $"{loop.Name} loops, so it would never end";
    }

    static SceneObject? FindLoop(object value)
    {
        if (value is AudioInstance sound)
            return sound.Object.Get<AudioSource>() is { loop: true } ? sound.Object : null;
        var effect = value as SceneObject ?? ((FXInfoBase)value).objFX;
        return effect && FXHandler.Loops(effect) ? effect : null;
    }
}
