namespace Velmora.Core;

/// <summary>Operations on components and their rectangles.</summary>
public static class ComponentExtensions
{
    public static Component GetOrAddComponent(this SceneObject o, Type type)
    {
        var all = new List<Component>();
        o.GetAll(all);
        return all.Find(type.IsInstanceOfType) ?? o.Add((Component)Activator.CreateInstance(type)!);
    }

    public static T GetOrAddComponent<T>(this Component component) where T : Component, new() =>
        component.Object.GetOrAdd<T>();

    /// <summary>The component's rectangle; null for an object that is not part of the UI.</summary>
    public static RectPlacement? rectTransform(this Component component) => component.Placement as RectPlacement;

    /// <summary>Centres the rectangle in its parent, with the target's size.</summary>
    public static void Fill(this RectPlacement rect, RectPlacement target)
    {
        rect.AnchorLow = rect.AnchorHigh = rect.Pivot = new(0.5f);
        rect.AnchoredPosition = default;
        rect.SizeDelta = target.Size;
    }

    /// <summary>Rebuilds the layout now, for code that needs the sizes before the frame's layout pass.</summary>
    public static void ForceLayoutRebuild(this RectPlacement rect) => Canvases.RebuildNow(rect);

    /// <summary>
    /// One frame's step of a scroll view toward a position from 0 to 1. The target becomes −1 when it is reached.
    /// </summary>
    public static void UpdateToScrollPos(this ScrollView? scrollRect, bool IsVertical, ref float target)
    {
        if (scrollRect.OrNone() is not { } view || target < 0) return;
        float before = IsVertical ? view.VerticalPosition : view.HorizontalPosition;
        float now = before.Toward(target, view.elasticity * 100 * Clock.UnscaledFrameTime);
        bool isThere = MathF.Abs(now - target) < 0.001f;
        if (isThere) now = target;
        if (IsVertical) view.VerticalPosition = now; else view.HorizontalPosition = now;
        if (isThere) target = -1;
    }

    /// <summary>Maps a value linearly from one range to another.</summary>
    public static float Remap(this float value, float from1, float to1, float from2, float to2) =>
        (value - from1) / (to1 - from1) * (to2 - from2) + from2;

    /// <summary>Finds the text's last shadow and last outline. A missing one leaves its argument unchanged.</summary>
    public static void GetShadowOulineComponent(this Text text, ref TextShadow? shadow, ref TextOutline? outline)
    {
        var effects = new List<TextShadow>();
        text.Object.GetAll(effects);
        foreach (var effect in effects)
            if (effect is TextOutline o) outline = o; else shadow = effect;
    }

    /// <param name="recycle">Returns the children to their pools; those without a pool are destroyed.</param>
    public static void DestoryAllChildren(this SceneObject parent, bool recycle)
    {
        while (parent.LastChild is { } child)
        {
            if (recycle) child.Recycle(); else child.Destroy();
            if (child.Parent == parent) child.SetParent(null);
        }
    }

    public static void ChangeLayerAll(this SceneObject o, int layer)
    {
        o.Layer = layer;
        foreach (var child in o) child.ChangeLayerAll(layer);
    }
}
