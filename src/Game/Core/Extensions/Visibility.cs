namespace Velmora.Core;

/// <summary>
/// Shows and hides the parts of a window. An optional part that the template leaves out is passed over.
/// </summary>
public static class Visibility
{
    public static void SetVisible(this SceneObject? part, bool on)
    {
        if (part) part.Active = on;
    }

    /// <summary>Shows or hides the widget's whole object.</summary>
    public static void SetVisible(this Component? part, bool on)
    {
        if (part) part.Object.Active = on;
    }

    /// <summary>Switches the object off and on, so that its effect plays from the start.</summary>
    public static void Reactivate(this SceneObject effect)
    {
        effect.Active = false;
        effect.Active = true;
    }
}
