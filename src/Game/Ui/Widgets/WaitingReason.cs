namespace Velmora.Ui;

/// <summary>The line below the waiting wheel: says why it turns for so long.</summary>
public sealed class WaitingReason : Component
{
    string shown = "";

    protected override void OnFrame()
    {
        var key = ServerTrust.IsLost ? "Waiting_NotTrusted" : "Waiting_Long";
        if (key == shown) return;
        shown = key;
        Object.Get<Text>()!.SetKey(key);
    }
}
