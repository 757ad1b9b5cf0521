namespace Velmora.Battle;

/// <summary>A step that can be shown on the ground before it fires. It tells where it would go if it fired now.</summary>
public interface IWarnedStep
{
    Warning Warning { get; }

    /// <summary>Where it would land.</summary>
    DangerCircle GetCircle(Placement generator, SkillUseData use);

    /// <summary>The way that it would take.</summary>
    DangerLine GetLine(Placement generator, SkillUseData use);
}

/// <summary>Which mark a step asks for, and when. Times are those of its script.</summary>
/// <param name="EndTime">0 or less = until the step fires.</param>
public readonly record struct Warning(EIndicatorType Kind, float ShowTime, float EndTime, float ExcuteTime)
{
    /// <summary>A step that asks for a mark without naming a kind gets a line.</summary>
    public static EIndicatorType KindOf(bool showIndicator, EIndicatorType named) =>
        showIndicator && named == EIndicatorType.eNone ? EIndicatorType.eLine : named;

    public bool IsShownAt(float time) => time >= ShowTime && (EndTime <= 0 || time <= EndTime);

    /// <summary>0 when it appears, 1 when the step fires.</summary>
    public float FillAt(float time) => Math.Clamp((time - ShowTime) / (ExcuteTime - ShowTime), 0, 1);

    /// <param name="isRandom">The step's place is drawn by chance.</param>
    public IEnumerable<string> FindMistakes(bool isRandom)
    {
        if (Kind == EIndicatorType.eNone) yield break;
        if (Kind is not (EIndicatorType.eCircle or EIndicatorType.eLine))
            yield return $"eIndicator: a warning is eCircle or eLine, not {Kind}";
        if (isRandom)
            yield return "a step with a warning can't have a random place: put it into an emitter that has one";
    }
}

public readonly record struct DangerCircle(Vector3 Centre, float Radius)
{
    /// <summary>Warnings come in two sizes, so that players learn them.</summary>
    public static float RadiusFor(float size) => size > 1 ? 2 : 1;
}

/// <param name="Length">How far the danger's middle gets if no wall is in its way.</param>
/// <param name="Walls">What it bounces off, and how near it gets.</param>
/// <param name="EndsAtWall">A wall stops it once its bounces are used up.</param>
public readonly record struct DangerLine(Ray Way, float Length, float Width, WallProbe Walls, int Bounces, bool EndsAtWall);
