namespace Velmora.Startup;

/// <summary>Keeps a full-screen picture through the next change of scene, and fades it out over the new one.</summary>
public sealed class SceneCrossFade : Component
{
    [Authored] public Canvas canvas = null!;

    /// <summary>The tween that fades the picture out. It must not start by itself.</summary>
    [Authored] public Tween fade = null!;

    /// <summary>The order of the canvas during the fade: above the new scene's pages and guides.</summary>
    [Authored] public int orderAbove = 260;

    protected override void OnStarted()
    {
        Scenes.Keep(Object);
        Scenes.ActiveChanged += BeginFade;
        fade.Finished.Listen(() => Object.Destroy());
    }

    protected override void OnDestroyed() => Scenes.ActiveChanged -= BeginFade;

    void BeginFade(Scene previous, Scene next)
    {
        canvas.Order = orderAbove;
        fade.Play();
    }
}
