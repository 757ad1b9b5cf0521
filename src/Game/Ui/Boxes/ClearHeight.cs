namespace Velmora.Ui;

/// <summary>
/// Moves a panel up or down to where its answers cover no button that spends. Otherwise a player who clicks on at one
/// place, as through a row of rewards, would press such a button, and with the next click say yes to its question.
/// </summary>
static class ClearHeight
{
    /// <summary>Canvas units between an answer and a button, and between panel and screen edge.</summary>
    const float Gap = 8;

    /// <summary>Takes the shortest way. A panel that finds no clear height stays where it is.</summary>
    /// <param name="panel">What moves. Its parent fills the screen.</param>
    /// <param name="answers">The buttons of the panel that have to lie clear.</param>
    /// <param name="spenders">The buttons of the window below.</param>
    public static void Seek(RectPlacement panel, List<Button> answers, List<Button> spenders)
    {
        var screen = (RectPlacement)panel.Object.Parent!.Placement;
        var own = answers.ConvertAll(answer => At(panel.LocalPosition, RectIn(panel, answer.Placement)));
        var others = spenders.ConvertAll(button => RectIn(screen, button.Placement));
        var whole = At(panel.LocalPosition, panel.Rect);
        float down = screen.Rect.Low.Y + Gap - whole.Low.Y, up = screen.Rect.High.Y - Gap - whole.High.Y;

        var ways = from answer in own
                   from other in others
                   from way in (float[])[other.High.Y + Gap - answer.Low.Y, other.Low.Y - Gap - answer.High.Y]
                   where way >= down && way <= up
                   select way;
        foreach (float way in ways.Prepend(0).OrderBy(MathF.Abs))
        {
            if (own.Exists(answer => others.Exists(At(new(0, way, 0), answer).Overlaps))) continue;
            panel.AnchoredPosition += new Vector2(0, way);
            return;
        }
    }

    /// <summary>Where a widget lies in another one, whatever scale an animation gives that one right now.</summary>
    static Rect RectIn(RectPlacement space, RectPlacement widget) =>
        Rect.Between(space.FromBelow(widget, widget.Rect.Low), space.FromBelow(widget, widget.Rect.High));

    static Rect At(Vector3 place, Rect rect) => rect with { X = place.X + rect.X, Y = place.Y + rect.Y };
}
