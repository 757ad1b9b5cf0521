namespace Velmora.Stage;

/// <summary>The screen before a run's first stage: a tip, and a bar that fills once the stage has been read.</summary>
public sealed class Velmora_StageLoading : Component
{
    /// <summary>How much the bar rises in a frame.</summary>
    const float Rise = 0.02f;

    [Authored] public Bar slider = null!;

    /// <summary>The tips, of which one is shown at random.</summary>
    [Authored] public List<SceneObject> guids = [];

    float animationValue;

    static Velmora_SceneManager SceneManager => Velmora_SceneManager.Instance;

    protected override void OnStarted()
    {
        Velmora_Options.data.ApplyOnSettingClose(-1);
        Velmora_StageSelect.LoadCurrentStage();
        int shown = Chance.Between(0, guids.Count);
        for (int i = 0; i < guids.Count; i++) guids[i].Active = i == shown;
    }

    protected override void OnFrame()
    {
        if (!SceneManager.HasNextScene) return;
        slider.Value = animationValue = Math.Min(SceneManager.GetProgress(), animationValue + Rise);
        if (animationValue >= 1) SceneManager.GotoNextScene();
    }
}
