namespace Velmora.DevTools;

/// <summary>A step on the way into the prototype's lobby.</summary>
public abstract class PrototypePopup : UIPopup
{
    /// <summary>Keeps the window open: nothing would open it again.</summary>
    public override void OnESC() { }
}
