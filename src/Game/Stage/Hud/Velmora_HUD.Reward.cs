namespace Velmora.Stage;

// The end of a run.
public sealed partial class Velmora_HUD
{
    /// <summary>Opens the result, after a boss the card pick first. From then on these windows lead the way.</summary>
    public void ShowReward(RunResult result) => ResultWindows.Show(result);
}
