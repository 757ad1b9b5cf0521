namespace Velmora.Stage;

/// <summary>The battle's message line: it shows one message after the other, also while game time stands.</summary>
public sealed class Velmora_HUD_SystemMessage : Component
{
    const string ShowState = "SystemMsg_Show";

    /// <summary>The line's animator. It goes from "SystemMsg_Show" to "Rest" when a message has been shown.</summary>
    [Authored] public Animator anim = null!;

    [Authored] public Text systemMsg = null!;

    readonly Queue<LocalizedKeyArgs> waitingMsg = [];

    /// <summary>Whether a new message would be shown at once.</summary>
    public bool IsIdle => waitingMsg.Count == 0 && !anim.State().IsNamed(ShowState);

    /// <param name="removeOldMsg">Drops the messages that still wait. The one on the screen is not interrupted.</param>
    public void AddNewMsg(LocalizedKeyArgs msg, bool removeOldMsg)
    {
        if (removeOldMsg) waitingMsg.Clear();
        waitingMsg.Enqueue(msg);
    }

    /// <summary>Drops all messages, also the one on the screen.</summary>
    public void Clear()
    {
        waitingMsg.Clear();
        anim.Play("Rest");
    }

    protected override void OnCreated() => anim.realTime = anim.keep = true;

    protected override void OnFrame()
    {
        if (waitingMsg.Count == 0 || anim.State().IsNamed(ShowState)) return;
        systemMsg.SetKeyArgs(waitingMsg.Dequeue());
        anim.Play(ShowState);
    }
}
