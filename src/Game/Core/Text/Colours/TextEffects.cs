namespace Velmora.Core;

static class TextEffects
{
    /// <summary>Gives a text an outline or a shadow, or takes it away.</summary>
    public static void SetEffect<T>(this Text text, (Colour Colour, Vector2 Distance)? wanted)
        where T : TextShadow, new()
    {
        TextShadow? shadow = null;
        TextOutline? outline = null;
        text.GetShadowOulineComponent(ref shadow, ref outline);
        var present = typeof(T) == typeof(TextOutline) ? outline : shadow;
        if (wanted is null) { present?.DestroyNow(); return; }
        present ??= text.Object.Add<T>();
        (present.Colour, present.Distance) = wanted.Value;
    }
}
