using Velmora.Net;

namespace Velmora.Startup;

/// <summary>The first scene: shows the logo, and wakes what the game needs from its first moment.</summary>
public sealed class LogoVideoScene : Component
{
    /// <summary>What comes after the logo.</summary>
    [Authored] public string nextSceneName = "";

    /// <summary>Seconds between the logo's end and the next scene.</summary>
    [Authored] public float sceneChangeDelaySec = 1;

    /// <summary>Plays the logo as its state "Start", which calls OnEnd at its end.</summary>
    [Authored] public Animator logoAnimator = null!;

    SceneLoad? sceneAsyncOperation;

    protected override void OnStarted()
    {
        Velmora_Options.data.ApplyOption(true);
        StringManager.LoadStartupString();
        CloudServicesManager.Instance.Init();
        SocialSdkManager.Instance.Init();
        logoAnimator.Play("Start");
        sceneAsyncOperation = Scenes.LoadHeld(nextSceneName);
    }

    [Bindable] public void OnEnd() => Run(ChangeScene());

    IEnumerator<Wait?> ChangeScene()
    {
        yield return Wait.Seconds(sceneChangeDelaySec);
        sceneAsyncOperation!.Release();
    }
}
