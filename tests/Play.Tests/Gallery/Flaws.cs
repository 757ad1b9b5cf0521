namespace Velmora.Play.Tests;

/// <summary>What no player should see in a window: texts that are missing, cut or lie upon each other, buttons that do nothing, white patches for pictures.</summary>
static class Flaws
{
    /// <summary>Canvas units that letters may stand out, or overlap, without anybody noticing.</summary>
    const float Slack = 5;

    public static IEnumerable<string> Of(SceneObject window)
    {
        var texts = window.GetAllBelow<Text>().FindAll(static t => t.Content != "" && Seen(t) is { Width: > 0, Height: > 0 });
        return [
            .. window.GetAllBelow<LocalizedText>().Where(LacksWords).Select(t => $"{PathOf(t)} has no text for {t.keyArgs?.key ?? t.key}"),
            .. texts.Where(IsCut).Select(t => $"{PathOf(t)} has no room for \"{t.Content}\""),
            .. Overlaps(texts),
            .. window.GetAllBelow<Button>().Where(DoesNothing).Select(b => $"{PathOf(b)} does nothing"),
            .. window.GetAllBelow<Image>().Where(static i => i.Sprite is null && i.Colour == Colour.White && i.Placement.Size is { X: > 0, Y: > 0 }).Select(i => $"{PathOf(i)} has no picture"),
            .. window.GetAllBelow<RawImage>().Where(static i => i.Picture is null).Select(i => $"{PathOf(i)} has no picture"),
        ];
    }

    static string PathOf(Component c) => c.Object.Path;

    /// <summary>A sound alone is nothing.</summary>
    static bool DoesNothing(Button button) => button.Interactable && button.Click.Followers <= (button.Object.Get<UIClickAudioPlayer>() is null ? 0 : 1);

    // ---- words ----

    /// <summary>Single letters and addresses are the same in every language.</summary>
    static bool LacksWords(LocalizedText text) =>
        text.keyArgs is { } bound ? LacksWords(bound) : text.key.Length > 1 && text.key.Any(char.IsLetter) && !text.key.Contains('@') && text.key.FromTable() == "";

    static bool LacksWords(LocalizedKeyArgs bound) =>
        (!string.IsNullOrEmpty(bound.key) && bound.key.FromTable() == "") || (bound.args?.OfType<LocalizedKeyArgs>().Any(LacksWords) ?? false);

    // ---- room ----

    static bool IsCut(Text text)
    {
        var (lines, room) = (Lines(text), text.Placement.Rect);
        return lines.Width > room.Width + Slack || lines.Height > room.Height + text.ShownSize / 2 || IsWiderThanItsButton(text);
    }

    /// <summary>Names below a button may be.</summary>
    static bool IsWiderThanItsButton(Text text)
    {
        if (text.Object.GetAbove<Button>() is not { } button) return false;
        var (letters, key) = (OnScreen(text.Placement, Lines(text)), OnScreen(button.Placement, button.Placement.Rect));
        return letters.Width > key.Width && letters.Centre.Y > key.Y;
    }

    /// <summary>Where its letters are, measured from its own pivot.</summary>
    static Rect Lines(Text text)
    {
        var room = text.Placement.Rect;
        var size = new Vector2(text.LineCount > 1 ? room.Width : Math.Min(text.PreferredSize.X, text.WidthOf(text.Content)), text.LineCount * text.LineHeight * text.ShownSize);
        var (column, row) = ((int)text.Alignment % 3, (int)text.Alignment / 3);       // left, middle, right; top, middle, bottom
        return new(room.X + (room.Width - size.X) * column / 2, room.Y + (room.Height - size.Y) * (2 - row) / 2, size.X, size.Y);
    }

    /// <summary>On the screen, as far as masks let it be seen.</summary>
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
        var (low, high) = (place.PointToWorld(new(part.Low, 0)), place.PointToWorld(new(part.High, 0)));
        return Rect.Between(new(low.X, low.Y), new(high.X, high.Y));
    }

    static Rect Common(Rect a, Rect b)
    {
        var (low, high) = (Vector2.Max(a.Low, b.Low), Vector2.Min(a.High, b.High));
        return high.X > low.X && high.Y > low.Y ? Rect.Between(low, high) : default;
    }

    static IEnumerable<string> Overlaps(List<Text> texts)
    {
        float slack = Slack * Screen.Width / Canvas.AuthoredSize.X;
        for (int i = 0; i < texts.Count; i++)
            for (int j = i + 1; j < texts.Count; j++)
                if (Common(Seen(texts[i]), Seen(texts[j])) is var both && both.Width > slack && both.Height > 2 * slack)
                    yield return $"{PathOf(texts[i])} \"{texts[i].Content}\" lies upon {PathOf(texts[j])} \"{texts[j].Content}\"";
    }
}
