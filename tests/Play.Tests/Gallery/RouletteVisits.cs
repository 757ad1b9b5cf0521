/*
 * Opens the roulette popup with prizes on both wheels and brings it into a chosen state. Show
 * fills the popup, ShowStopped then plays the normal wheel to its end, and ShowSecondWheel changes
 * over without a spin.
 */
using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

namespace Velmora.Play.Tests;

/// <summary>The roulette, which no run leads to.</summary>
static class RouletteVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Roulette won", () => ShowStopped().Object),
        ("Roulette second wheel", ShowSecondWheel),
    ];

    /// <summary>The prizes of the wheel: seven of the first world's, and an ability.</summary>
    public static List<SlotData> Prizes()
    {
        var items = GameInfoManager.Instance.reward.GetRewardInfo("시작룰렛_월드1")!.MakeRouletteRewards(7)!;
        var ability = new SlotData { abilityData = new() { AbilltyID = 119 } };
        return [.. items.Select(item => new SlotData { itemData = item }), ability];
    }

    public static Velmora_RoulettePopup Show()
    {
        var window = UISystem.Instance.Show<Velmora_RoulettePopup>()!;
        // Prizes is called twice so that each wheel gets a list of its own.
        window.Init(0, Prizes(), Prizes());
        return window;
    }

    static Velmora_RoulettePopup ShowStopped()
    {
        var window = Show();
        // Steps the game after the click until the cheer is active, so the popup is returned with
        // its win on show.
        window.normalBoard.OnClickPlay();
        while (!window.normalBoard.cheer.Active) Runtime.Step(0.3f);
        return window;
    }

    static SceneObject ShowSecondWheel()
    {
        var window = Show();
        // The trigger alone skips the first spin, so the cancel button is switched on by hand.
        window.changeAnim.SetTrigger("showAds");
        window.btnCancel.Object.Active = true;
        return window.Object;
    }
}
