namespace Velmora.Ui;

/// <summary>All windows, and what lies above them.</summary>
public sealed class UISystem : MonoSingleton<UISystem>
{
    /// <summary>Where the click effect plays.</summary>
    [Authored] public Canvas? canvasClickEffect;

    /// <summary>What a touch leaves on the screen for a moment.</summary>
    [Authored] public SceneObject? clickEffect;

    /// <param name="nextFrame">When the interface has moved to where it will be seen.</param>
    public void CreateTouchEffect(Vector3 screenPosition, bool nextFrame)
    {
        if (nextFrame) Run(InNextFrame(screenPosition)); else CreateTouchEffect(screenPosition);
    }

    IEnumerator<Wait?> InNextFrame(Vector3 screenPosition)
    {
        yield return null;
        CreateTouchEffect(screenPosition);
    }

    void CreateTouchEffect(Vector3 screenPosition)
    {
        if (canvasClickEffect.OrNone() is { Camera: { } camera } canvas) clickEffect.Spawn(canvas.Object, camera.ScreenToWorld(screenPosition) with { Z = 0 });
    }
}
