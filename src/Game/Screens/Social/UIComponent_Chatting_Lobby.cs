namespace Velmora.Screens;

/// <summary>The lobby's chat ticker: shows each new line for a while, and nothing in between.</summary>
public sealed class UIComponent_Chatting_Lobby : UiComponent
{
    [Authored] public Text displayText = null!;
    [Authored] public Button btnOpenUI = null!;

    /// <summary>Opens the speech bubble around the line; played backwards when the line is over.</summary>
    [Authored] public Tween bubble = null!;

    /// <summary>Seconds for which a line stays at least.</summary>
    [Authored] public float holdTime = 8;

    readonly Queue<ChattingData> lstNewChatting = [];
    double lastDisplayTime = double.NegativeInfinity;

    /// <summary>Lines are plain text, so another language ends them.</summary>
    string? languageOfLine;

    bool IsOver => Clock.RealTime - lastDisplayTime >= holdTime || languageOfLine != StringManager.lanCode;

    protected override void OnStarted()
    {
        btnOpenUI.Click.Listen(OnClickChattingButton);
        bubble.Finished.Listen(ClearWhenClosed);
    }

    protected override void OnEnabled() => ClientChattingManager.Instance.onNewChatting += OnNewChatting;

    protected override void OnDisabled()
    {
        if (ClientChattingManager.HasInstance()) ClientChattingManager.Instance.onNewChatting -= OnNewChatting;
    }

    public void OnNewChatting(ChattingData data) => lstNewChatting.Enqueue(data);

    /// <summary>There is no chat window to open.</summary>
    public void OnClickChattingButton() => Show("UI_CHAT_NOTICE".FromTable());

    protected override void OnFrame()
    {
        if (!IsOver) return;
        if (lstNewChatting.TryDequeue(out var line)) Show(line.ToString());
        else if (displayText.Content != "") bubble.PlayBack();
    }

    void Show(string line)
    {
        displayText.Content = line;
        (lastDisplayTime, languageOfLine) = (Clock.RealTime, StringManager.lanCode);
        bubble.Restart();
    }

    /// <summary>The bubble takes its line along.</summary>
    void ClearWhenClosed()
    {
        if (IsOver) displayText.Content = "";
    }
}
