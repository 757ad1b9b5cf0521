namespace Velmora.Ui;

public sealed partial class UISystem
{
    /// <summary>Where the click effect plays.</summary>
    [Authored] public Canvas? canvasClickEffect;

    /// <summary>What a touch leaves on the screen for a moment.</summary>
    [Authored] public SceneObject? clickEffect;

    /// <summary>Seconds until it has gone.</summary>
    [Authored] public float clickEffectTime = 0.3f;

    /// <summary>What is being dragged stands here, above the windows.</summary>
    [Authored] public SceneObject m_uiOverayRoot = null!;

    /// <summary>Makes a picture grey.</summary>
    [Authored] public Material? grayscaleMat;

    /// <summary>The copy that follows the finger; none while nothing is dragged.</summary>
    public static SceneObject? dragTranform { get; private set; }

    /// <param name="nextFrame">When the interface has moved to where it will be seen.</param>
    public void CreateTouchEffect(Vector3 screenPosition, bool nextFrame) => Run(ShowTouch(screenPosition, nextFrame));

    IEnumerator<Wait?> ShowTouch(Vector3 screenPosition, bool nextFrame)
    {
        if (nextFrame) yield return null;
        if (canvasClickEffect is not { Camera: { } camera } canvas) yield break;
        var effect = clickEffect.Spawn(canvas.Object, camera.ScreenToWorld(screenPosition) with { Z = 0 });
        yield return Wait.RealSeconds(clickEffectTime);
        effect.Recycle();
    }

    /// <summary>A copy of a widget for the finger to carry, as large as the widget.</summary>
    public static T? SpawnDragClone<T>(T widget) where T : UiComponent
    {
        if (widget.Spawn(Instance.m_uiOverayRoot) is not { } copy) return null;
        (copy.Placement.AnchorLow, copy.Placement.AnchorHigh, copy.Placement.SizeDelta) = (Vector2.Zero, Vector2.Zero, widget.Placement.Size);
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

    /// <summary>Takes the colours from a picture, or gives them back.</summary>
    public static void MakeGrayscale(SceneObject tr, bool grayscale)
    {
        if (tr.Get<Image>() is { } image) image.Material = grayscale ? Instance.grayscaleMat : null;
    }
}
