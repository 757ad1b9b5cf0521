namespace Velmora.Screens;

/// <summary>The lobby's chat ticker: shows each new line for a while, and nothing in between.</summary>
public sealed class UIComponent_Chatting_Lobby : UiComponent
{
    [Authored] public Text displayText = null!;
    [Authored] public Button btnOpenUI = null!;

    /// <summary>
    /// The tween that opens the speech bubble around the line. It is played backwards when the line is over.
    /// </summary>
    [Authored] public Tween bubble = null!;

    /// <summary>Seconds that a line stays at least.</summary>
    [Authored] public float holdTime = 8;

    readonly Queue<ChattingData> lstNewChatting = [];
    double lastDisplayTime = double.NegativeInfinity;

    /// <summary>The language in which the line was written. It is plain text, so another language ends it.</summary>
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

    /// <summary>Tells that there is no chat window to open.</summary>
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
        lastDisplayTime = Clock.RealTime;
        languageOfLine = StringManager.lanCode;
        bubble.Restart();
    }

    /// <summary>Removes the line as soon as its bubble has closed.</summary>
    void ClearWhenClosed()
    {
        if (IsOver) displayText.Content = "";
    }
}
