namespace Velmora.Stage;

/// <summary>The seconds until the next wave, and which one it is.</summary>
public sealed class WaveCountdown : UiComponent
{
    /// <summary>
    /// The animator of the countdown. It plays "Play" for each number, and "PlayToEnd" for the last, which fades out.
    /// </summary>
    [Authored] public Animator animator = null!;

    [Authored] public Text seconds = null!, wave = null!;

    /// <param name="isLast">Whether the countdown fades out after this number.</param>
    public void Show(string number, int currentWave, int waves, bool isLast)
    {
        Object.Active = true;
        seconds.Content = number;
        wave.SetKeyFormat("UI_웨이브카운트", currentWave, waves);
        animator.Play(isLast ? "PlayToEnd" : "Play");
    }
}
