/*
 * Shows at most one of two ground markers, copied once from templates and reused for each aim
 * until Destroy. Show places a marker before making it visible, so it does not appear at its old
 * spot first.
 */
namespace Velmora.Battle;

/// <summary>The arrow or circle on the ground that shows where a skill will go.</summary>
public sealed class AimGuides(SceneObject arrowTemplate, SceneObject circleTemplate)
{
    readonly SceneObject guideArrow = arrowTemplate.CopyAsleep(), guideCircle = circleTemplate.CopyAsleep();

    public static bool IsArrow(EIndicatorType type) =>
        type is EIndicatorType.eCone or EIndicatorType.eArrow or EIndicatorType.eLine;

    public void Show(EIndicatorType type, Vector3 from, Vector3 aim)
    {
        bool isArrow = IsArrow(type), isCircle = type == EIndicatorType.eCircle;
        if (isArrow) Lay(guideArrow, from, aim - from);
        if (isCircle) Lay(guideCircle, aim, Vector3.UnitZ);
        guideArrow.OrNone().SetVisible(isArrow);
        guideCircle.OrNone().SetVisible(isCircle);
    }

    /// <summary>
    /// eNone matches neither marker, so nothing is laid and both are hidden.
    /// </summary>
    public void HideGuide() => Show(EIndicatorType.eNone, default, default);

    public void Destroy()
    {
        guideArrow.OrNone()?.Destroy();
        guideCircle.OrNone()?.Destroy();
    }

    static void Lay(SceneObject guide, Vector3 position, Vector3 direction)
    {
        guide.Placement.Position = position.Flat;
        // When origin and aim coincide the direction is zero, and the guide keeps its last
        // heading.
        if (direction.Flat.Normalised is var ahead && ahead != Vector3.Zero) guide.Placement.Forward = ahead;
    }
}
