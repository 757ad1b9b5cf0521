namespace Velmora.Battle;

/// <summary>Which mark a step asks for, and when. Times are those of its script.</summary>
/// <param name="EndTime">0 or less = until the step fires.</param>
public readonly record struct Warning(EIndicatorType Kind, float ShowTime, float EndTime, float ExcuteTime)
{
    /// <summary>A step that asks for a mark without naming a kind gets a line.</summary>
    public static EIndicatorType KindOf(bool showIndicator, EIndicatorType named) =>
        showIndicator && named == EIndicatorType.eNone ? EIndicatorType.eLine : named;

    public bool IsShownAt(float time) => time >= ShowTime && (EndTime <= 0 || time <= EndTime);

    /// <summary>How far the mark has filled: 0 when it appears, 1 when the step fires.</summary>
    public float FillAt(float time) => Math.Clamp((time - ShowTime) / (ExcuteTime - ShowTime), 0, 1);

    /// <param name="isRandom">The step's place is random, so no mark can show it beforehand.</param>
    public IEnumerable<string> FindMistakes(bool isRandom)
    {
        if (Kind == EIndicatorType.eNone) yield break;
        if (Kind is not (EIndicatorType.eCircle or EIndicatorType.eLine))
            yield return $"eIndicator: a warning is eCircle or eLine, not {Kind}";
        if (isRandom)
            yield return "a step with a warning can't have a random place: put it into an emitter that has one";
    }
}
