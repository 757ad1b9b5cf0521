namespace Velmora.Core;

/// <summary>
/// Whether the server shows the certificate that this build knows. Nothing is sent to another one, but the game goes on
/// trying: whoever runs the server may put the old certificate back.
/// </summary>
public static class ServerTrust
{
    static readonly PerRun<bool> isLost = new();
    static readonly PerRun<Action?> lost = new();

    public static bool IsLost => isLost.Value;

    /// <summary>Called when trust is lost, and not again for each further try.</summary>
    public static ref Action? Lost => ref lost.Value;

    /// <summary>Call it when the server was reached and trusted.</summary>
    public static void Confirm() => isLost.Value = false;

    /// <summary>Call it when the server was not trusted.</summary>
    public static void Deny(string why)
    {
        if (IsLost) return;
        isLost.Value = true;
        Debug.LogWarning($"{why}. Was it changed? The game waits for the one that its settings name.");
        Lost?.Invoke();
    }
}
