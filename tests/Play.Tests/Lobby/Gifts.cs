namespace Velmora.Play.Tests;

/// <summary>What a player does around every purchase and claim.</summary>
static class Gifts
{
    /// <summary>Clicks twice. The second click hits whatever is there by then.</summary>
    public static void DoubleClick(this Visitor player, UiComponent button)
    {
        var place = Visitor.MiddleOf(button);
        player.Press(button);
        player.Click(place);
    }

    /// <summary>Closes the top window with the back key, and waits until it has gone.</summary>
    public static void Leave(this Visitor player, UIBase window)
    {
        player.Press(Key.Escape);
        player.Until(() => window.IsDestroyed);
    }

    /// <summary>Waits for the reveal, and presses on until it has gone.</summary>
    public static void CloseReveal(this Visitor player)
    {
        var reveal = player.UntilOpen<UIScene_GachaRewards>();
        player.Until(() =>
        {
            if (!reveal.nowClose) player.Press(Key.Escape);
            return reveal.IsDestroyed;
        });
        player.Wait(0.5f);
    }
}
