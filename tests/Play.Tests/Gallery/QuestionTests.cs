namespace Velmora.Play.Tests;

/// <summary>Where message boxes appear over the game's windows.</summary>
public sealed class QuestionTests : IDisposable
{
    readonly Visitor visitor = new();

    public void Dispose() => visitor.Dispose();

    /// <summary>
    /// Who clicks on at a place where both lie would buy things without meaning to: one click asks, the next says yes.
    /// </summary>
    [Theory]
    [InlineData("EN", 720)]
    [InlineData("KO", 1080)]
    public void No_answer_lies_over_a_price_in_any_window(string language, int pictureWidth)
    {
        RichAccount.EnterLobby(Parts.Headless(), language);
        Screen.SetWidth(pictureWidth);
        List<string> covered = [];
        int selling = 0;
        foreach (var (name, open) in Visits.All)
        {
            var window = open();
            visitor.Wait(1.2f);
            var spenders = window?.GetAllBelow<Button>().FindAll(Spends) ?? [];
            if (spenders.Count > 0)
            {
                selling++;
                foreach (int lines in (int[])[1, 3, 8])
                    covered.AddRange(CoveredBy(Ask(lines), spenders).Select(path => $"{name}, {lines} lines: {path}"));
            }
            foreach (var kind in Enum.GetValues<UISystem.UIDef.EType>()) UISystem.Instance.CloseAll(kind);
            Velmora_Lobby.ShowLobby(focusToBattle: false);
        }
        Assert.True(covered.Count == 0, string.Join('\n', covered));
        Assert.True(selling > 20, $"Only {selling} windows sell anything");
    }

    static UIMessageBox_YesNo Ask(int lines)
    {
        var text = LocalizedKeyArgs.FromString(string.Join('\n', Enumerable.Repeat("Buy?", lines)));
        var box = MessageBoxes.Ask(text, onYes: null)!;
        box.Object.Find("Panel")!.Placement.LocalScale = Vector3.One;      // as after its opening animation
        return box;
    }

    static IEnumerable<string> CoveredBy(UIMessageBox_YesNo box, List<Button> spenders) =>
        from spender in spenders
        where RectOf(box.btnYes).Overlaps(RectOf(spender)) || RectOf(box.btnNo!).Overlaps(RectOf(spender))
        select spender.Object.Path;

    /// <summary>Whether the button shows a price, even if its window draws that in a way of its own.</summary>
    static bool Spends(Button button) =>
        button.Object.GetAllBelow<PriceTag>().Exists(tag => tag.Cost.Count > 0)
        || button.Object.Find("Face")?.GetAllBelow<Image>().Exists(IsCurrency) == true;

    static bool IsCurrency(Image image) =>
        image.IsOn && image.Sprite?.Name is { } name && (name.Contains("icon_gem") || name.Contains("icon_gold"));

    static Rect RectOf(UiComponent widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.Placement.WorldCorners(corners);
        return Rect.Between(corners[0].AsVector2(), corners[2].AsVector2());
    }
}
