namespace Velmora.Stage;

/// <summary>The seconds until the next wave, and which one it is.</summary>
public sealed class WaveCountdown : UiComponent
{
    /// <summary>With the state "Play" for each number, and "PlayToEnd" for one that fades out.</summary>
    [Authored] public Animator animator = null!;

    [Authored] public Text seconds = null!, wave = null!;

    /// <param name="isLast">The countdown fades out after this number.</param>
    public void Show(string number, int currentWave, int waves, bool isLast)
    {
        Object.Active = true;
        seconds.Content = number;
        wave.SetKeyFormat("UI_웨이브카운트", currentWave, waves);
        animator.Play(isLast ? "PlayToEnd" : "Play");
    }
}
