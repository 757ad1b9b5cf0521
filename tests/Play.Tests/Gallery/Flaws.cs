namespace Velmora.Play.Tests;

/// <summary>
/// Finds what no player should see in a window: texts that are missing, cut or
/// lie upon each other, buttons that do nothing, white patches for pictures.
/// </summary>
static class Flaws
{
    /// <summary>Canvas units that letters may stand out, or overlap, without anybody noticing.</summary>
    const float Slack = 5;

    public static IEnumerable<string> Of(SceneObject window)
    {
        var texts = window.GetAllBelow<Text>().FindAll(IsSeen);
        return
        [
            .. from text in window.GetAllBelow<LocalizedText>()
               where LacksWords(text)
               select $"{PathOf(text)} has no text for {text.keyArgs?.key ?? text.key}",
            .. texts.Where(IsCut).Select(text => $"{PathOf(text)} has no room for \"{text.Content}\""),
            .. Overlaps(texts),
            .. window.GetAllBelow<Button>().Where(DoesNothing).Select(button => $"{PathOf(button)} does nothing"),
            .. window.GetAllBelow<Image>().Where(IsBlank).Select(image => $"{PathOf(image)} has no picture"),
            .. window.GetAllBelow<RawImage>().Where(IsBlank).Select(image => $"{PathOf(image)} has no picture"),
        ];
    }

    static string PathOf(Component c) => c.Object.Path;

    /// <summary>Whether a press of the button does nothing. A sound alone is nothing.</summary>
    static bool DoesNothing(Button button)
    {
        int sounds = button.Object.Get<UIClickAudioPlayer>() is null ? 0 : 1;
        return button.Interactable && button.Click.Followers <= sounds;
    }

    static bool IsBlank(Image image) =>
        image.Sprite is null && image.Colour == Colour.White && image.Placement.Size is { X: > 0, Y: > 0 };

    static bool IsBlank(RawImage image) => image.Picture is null;

    // ---- words ----

    static bool LacksWords(LocalizedText text) =>
        text.keyArgs is { } bound ? LacksWords(bound) : IsWord(text.key) && text.key.FromTable() == "";

    /// <summary>
    /// Whether a text has to be translated. Single letters and addresses are the same in every language.
    /// </summary>
    static bool IsWord(string key) => key.Length > 1 && key.Any(char.IsLetter) && !key.Contains('@');

    static bool LacksWords(LocalizedKeyArgs bound) =>
        (!string.IsNullOrEmpty(bound.key) && bound.key.FromTable() == "")
        || bound.args?.OfType<LocalizedKeyArgs>().Any(LacksWords) == true;

    // ---- room ----

    static bool IsCut(Text text)
    {
        var lines = Lines(text);
        var room = text.Placement.Rect;
        return lines.Width > room.Width + Slack
            || lines.Height > room.Height + text.ShownSize / 3
            || IsWiderThanItsButton(text);
    }

    /// <summary>Whether the text is wider than its button. Names below a button may be.</summary>
    static bool IsWiderThanItsButton(Text text)
    {
        if (text.Object.GetAbove<Button>() is not { } button) return false;
        var letters = OnScreen(text.Placement, Lines(text));
        var key = OnScreen(button.Placement, button.Placement.Rect);
        return letters.Width > key.Width && letters.Centre.Y > key.Y;
    }

    /// <summary>The rectangle of the text's letters, measured from its own pivot.</summary>
    static Rect Lines(Text text)
    {
        var room = text.Placement.Rect;
        float ofLine = Math.Min(text.Preferred(Axis.Horizontal), text.WidthOf(text.Content));
        float width = text.LineCount > 1 ? room.Width : ofLine;
        float height = text.LineCount * text.LineHeight * text.ShownSize;

        // Left, middle, right; top, middle, bottom.
        int column = (int)text.Alignment % 3;
        int row = (int)text.Alignment / 3;
        float x = room.X + (room.Width - width) * column / 2, y = room.Y + (room.Height - height) * (2 - row) / 2;
        return new(x, y, width, height);
    }

    static bool IsSeen(Text text) => text.Content != "" && Seen(text) is { Width: > 0, Height: > 0 };

    /// <summary>The part of the text's place on the screen that masks let show.</summary>
    static Rect Seen(Text text)
    {
        var seen = OnScreen(text.Placement, Lines(text));
        for (var o = text.Object; o is not null; o = o.Parent)
        {
            if (o.Get<Canvas>() is { Enabled: false }) return default;
            if (o.Get<FadeGroup>() is { Alpha: 0 }) return default;
            if (o.Get<Mask>() is { } mask) seen = Common(seen, OnScreen(mask.Placement, mask.Placement.Rect));
        }
        return Common(seen, new(0, 0, Screen.Width, Screen.Height));
    }

    static Rect OnScreen(RectPlacement place, Rect part)
    {
        var low = place.PointToWorld(new(part.Low, 0));
        var high = place.PointToWorld(new(part.High, 0));
        return Rect.Between(new(low.X, low.Y), new(high.X, high.Y));
    }

    static Rect Common(Rect a, Rect b)
    {
        var low = Vector2.Max(a.Low, b.Low);
        var high = Vector2.Min(a.High, b.High);
        return high.X > low.X && high.Y > low.Y ? Rect.Between(low, high) : default;
    }

    static IEnumerable<string> Overlaps(List<Text> texts)
    {
        float slack = Slack * Screen.Width / Canvas.AuthoredSize.X;
        foreach (var (no, text) in texts.Index())
            foreach (var other in texts.Skip(no + 1))
            {
                var both = Common(Seen(text), Seen(other));
                if (both.Width > slack && both.Height > 2 * slack)
                    yield return $"{PathOf(text)} \"{text.Content}\" lies upon {PathOf(other)} \"{other.Content}\"";
            }
    }
}
