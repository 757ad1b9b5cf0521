namespace Velmora.Ui;

public sealed partial class UISystem
{
    /// <summary>The canvas on which the effect of a click is played.</summary>
    [Authored] public Canvas? canvasClickEffect;

    /// <summary>The short effect that is played where the player clicks.</summary>
    [Authored] public SceneObject? clickEffect;

    /// <summary>Seconds that the effect of a click lasts.</summary>
    [Authored] public float clickEffectTime = 0.3f;

    /// <summary>
    /// The wait for the end of a click's effect. All clicks share one, since players touch the screen in a fight too.
    /// </summary>
    Wait UntilTouchHasGone => field ??= Wait.RealSeconds(clickEffectTime);

    /// <summary>The parent of the copy that follows a drag, above the windows.</summary>
    [Authored] public SceneObject m_uiOverayRoot = null!;

    /// <summary>The material that makes a picture grey.</summary>
    [Authored] public Material? grayscaleMat;

    /// <summary>The copy that follows the finger; none while nothing is dragged.</summary>
    public static SceneObject? dragTranform { get; private set; }

    /// <param name="nextFrame">Waits a frame, until the layout has settled.</param>
    public void CreateTouchEffect(Vector3 screenPosition, bool nextFrame) => Run(ShowTouch(screenPosition, nextFrame));

    IEnumerator<Wait?> ShowTouch(Vector3 screenPosition, bool nextFrame)
    {
        if (nextFrame) yield return null;
        if (canvasClickEffect is not { Camera: { } camera } canvas) yield break;
        var effect = clickEffect.Spawn(canvas.Object, camera.ScreenToWorld(screenPosition) with { Z = 0 });
        yield return UntilTouchHasGone;
        effect.Recycle();
    }

    /// <summary>Makes the copy of a widget that follows the pointer during a drag.</summary>
    public static T? SpawnDragClone<T>(T widget) where T : UiComponent
    {
        if (widget.Spawn(Instance.m_uiOverayRoot) is not { } copy) return null;
        copy.Placement.AnchorLow = copy.Placement.AnchorHigh = Vector2.Zero;
        copy.Placement.SizeDelta = widget.Placement.Size;
        dragTranform = copy.Object;
        return copy;
    }

    public static void DestoryDragClone()
    {
        if (!dragTranform) return;
        dragTranform.Active = false;
        dragTranform.Destroy(0.5f);
        dragTranform = null;
    }

    /// <summary>Shows an image in greyscale, or in colour again.</summary>
    public static void MakeGrayscale(SceneObject tr, bool grayscale)
    {
        if (tr.Get<Image>() is { } image) image.Material = grayscale ? Instance.grayscaleMat : null;
    }
}
