namespace Velmora.Stage;

/// <summary>A retired start button. Runs begin in the stage selection; a press only logs an error.</summary>
public sealed class Velmora_Start : Component
{
    [Authored] public Button start = null!;

    protected override void OnStarted() => start.Click.Listen(OnClickStart);

    public void OnClickStart() => Debug.LogError("사용하지 말자");
}
