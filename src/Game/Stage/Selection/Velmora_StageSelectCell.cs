namespace Velmora.Stage;

/// <summary>One stage on a board of stages: a button that reports its index.</summary>
public sealed class Velmora_StageSelectCell : UiComponent
{
    public Action<int>? onClick;

    public Button? button { get; private set; }
    public (int X, int Y) cellPosition { get; private set; }
    public int stageindex { get; private set; } = -1;

    protected override void OnCreated()
    {
        button = Object.Get<Button>();
        button?.Click.Listen(() => onClick?.Invoke(stageindex));
    }

    public void SetPosition((int X, int Y) position, int index)
    {
        cellPosition = position;
        stageindex = index;
    }
}
