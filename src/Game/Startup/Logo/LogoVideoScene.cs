using Velmora.Net;

namespace Velmora.Startup;

/// <summary>
/// The first scene: shows the logo, and starts the services that the game needs from its first moment.
/// The logo plays on above the next scene, so that loading and signing in happen behind it.
/// </summary>
public sealed class LogoVideoScene : Component
{
    /// <summary>The name of the scene that follows the logo.</summary>
    [Authored] public string nextSceneName = "";

    /// <summary>Seconds between the clip's event OnEnd and the next scene.</summary>
    [Authored] public float sceneChangeDelaySec = 1;

    /// <summary>
    /// The animator that plays the logo in its state "Start". Its
    /// clip calls OnEnd for the next scene, and OnFadedOut at last.
    /// </summary>
    [Authored] public Animator logoAnimator = null!;

    SceneLoad? sceneAsyncOperation;

    protected override void OnStarted()
    {
        Velmora_Options.data.ApplyOption(true);
        StringManager.LoadStartupString();
        CloudServicesManager.Instance.Init();
        SocialSdkManager.Instance.Init();
        Scenes.Keep(Object);
        logoAnimator.Play("Start");
        sceneAsyncOperation = Scenes.LoadHeld(nextSceneName);
    }

    [Bindable] public void OnEnd() => Run(ChangeScene());

    [Bindable] public void OnFadedOut() => Object.Destroy();

    IEnumerator<Wait?> ChangeScene()
    {
        yield return Wait.Seconds(sceneChangeDelaySec);
        sceneAsyncOperation!.Release();
    }
}
