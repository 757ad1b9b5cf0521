namespace Velmora.Play.Tests;

/// <summary>What the monkey does with pointer and keys. Each move is written into its diary.</summary>
sealed class Paws(Runner player, Random dice, Diary diary)
{
    const string Address = "monkey@example.org";

    static readonly Key[] keys =
    [
        Key.Enter, Key.Enter, Key.Enter, Key.Tab, Key.Tab, Key.Space, Key.Digit1, Key.Digit2, Key.Digit3,
        Key.Left, Key.Right, Key.Up, Key.Down, Key.Backspace, Key.Delete, Key.Home, Key.End, Key.MouseRight,
    ];

    static readonly string[] texts =
    [
        "Bramble", "Moss7", "도토리", "-1", "99999999999999999999", Address, CodeOf(7), CodeOf(7), CodeOf(1001),
        "<color=red>x", "</b><size=900>", "{0}{1}", "}{", "%s\\n\"'; --", "🐒👩‍👩‍👧", "\ud83d",
        "\u202eabc\u0301", "  ", new('W', 3000),
    ];

    /// <summary>How often each control was pressed. Rows of one list count as one control.</summary>
    readonly Dictionary<string, int> presses = [];

    /// <summary>The text that was typed last. It is often typed again, as a form with two passwords needs.</summary>
    int text = Array.IndexOf(texts, Address);

    /// <summary>Makes any move but Esc, which would close most windows before they were tried.</summary>
    public void Fiddle()
    {
        if (Input.IsTyping && dice.Next(3) > 0) Type();
        Action move = dice.Next(20) switch
        {
            0 => () => Click(AnyPoint(), "anywhere"),
            1 => Pull,
            2 => Scroll,
            3 or 4 => () => Press(dice.Pick(keys)),
            _ => PressAControl,
        };
        move();
    }

    public void Press(Key key)
    {
        diary.Note($"key {key}");
        player.Press(key);
    }

    /// <summary>
    /// Presses a control. The more often one was pressed, the less likely it is: so the monkey gets everywhere.
    /// </summary>
    public void PressAControl()
    {
        var kinds = Scenes.FindAll<Widget>().Where(IsOffered).GroupBy(widget => widget.Object.Path);
        foreach (var kind in kinds.OrderBy(kind => dice.NextDouble() * Boredom(kind)))
        {
            if (kind.OrderBy(_ => dice.Next()).FirstOrDefault(IsUncovered) is not { } control) continue;
            presses[kind.Key] = presses.GetValueOrDefault(kind.Key) + 1;
            Click(Visitor.MiddleOf(control), kind.Key);
            return;
        }
        Click(AnyPoint(), "anywhere, for want of a control");
    }

    /// <summary>
    /// How boring a control is. Long lists and main buttons keep their charm longer; a window's cross has little.
    /// </summary>
    double Boredom(IGrouping<string, Widget> kind)
    {
        double pressed = presses.GetValueOrDefault(kind.Key) / (double)kind.Count();
        if (kind.First() is Button { isMain: true }) pressed /= 4;
        return (3 + pressed) * (kind.Key.EndsWith("close", StringComparison.OrdinalIgnoreCase) ? 4 : 1);
    }

    static bool IsOffered(Widget widget) =>
        widget is { IsOn: true, Interactable: true }
        && new Rect(0, 0, Screen.Width, Screen.Height).Contains(Visitor.MiddleOf(widget));

    public static bool IsUncovered(Widget widget) =>
        Gestures.ElementAt(Visitor.MiddleOf(widget)) is { } hit
        && (hit.IsBelow(widget.Object) || hit == UIGuideFocus.Instance?.goFocus?.Object);

    void Click(Vector2 point, string what)
    {
        bool twice = dice.Next(5) == 0;
        diary.Note($"{(twice ? "double click" : "click")} {what}");
        player.Click(point);
        if (twice) player.Click(point);
    }

    /// <summary>
    /// Pulls something. Now and then a key is pressed on the way, which may close the window under the pointer.
    /// </summary>
    void Pull()
    {
        const int Steps = 4;
        var from = AnyPoint();
        var to = AnyPoint();
        diary.Note($"pull from {from:0} to {to:0}");
        InputFeed.Press(0, from);
        for (int step = 1; step <= Steps; step++)
        {
            if (dice.Next(20) == 0) Press(dice.Pick([Key.Escape, Key.Enter]));
            else player.Wait(0.05f);
            InputFeed.Move(0, Vector2.Lerp(from, to, step / (float)Steps));
        }
        player.Wait(0.05f);
        InputFeed.Release(0);
    }

    void Scroll()
    {
        int notches = dice.Next(-12, 9);
        diary.Note($"wheel {notches}");
        InputFeed.Move(0, AnyPoint());
        InputFeed.TurnWheel(notches);
    }

    void Type()
    {
        if (dice.Next(2) == 0) text = dice.Next(texts.Length);
        diary.Note($"type text {text}");
        if (dice.Next(4) > 0) SelectAll();
        player.Type(texts[text]);
    }

    void SelectAll()
    {
        InputFeed.Press(Key.LeftControl);
        player.Press(Key.A);
        InputFeed.Release(Key.LeftControl);
        player.Wait(0.05f);
    }

    static string CodeOf(long player) => REGISTER_NICKNAME_REQ.AccountUIDToHashKey(player);

    Vector2 AnyPoint() => Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle());
}

static class DiceExtensions
{
    public static T Pick<T>(this Random dice, IReadOnlyList<T> choice) => choice[dice.Next(choice.Count)];
}
