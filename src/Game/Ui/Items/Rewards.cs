using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Shows the player what he has got. The account owns it already.</summary>
public static class Rewards
{
    /// <summary>Reveals items one after the other.</summary>
    /// <param name="then">Called when the player has closed it; at once if there is nothing to show.</param>
    /// <param name="bonus">Items that come on top.</param>
    /// <param name="shopGacha">The items were drawn in the shop, which has a backdrop of its own.</param>
    public static void Reveal(
        List<DB_Item> items, Action? then = null, List<DB_Item>? bonus = null, bool shopGacha = false)
    {
        bool hasAny = items.Count > 0 || bonus is { Count: > 0 };
        if (!hasAny || UISystem.Instance.Show<IItemReveal>("UIScene_GachaRewards") is not { } reveal)
        {
            then?.Invoke();
            return;
        }
        reveal.onClose += then;
        reveal.SetData(items, bonus ?? [], shopGacha);
    }

    /// <summary>Reveals all that an answer has brought, with a shop's bonus.</summary>
    public static void Reveal(ChangeACK answer, Action? then = null, bool shopGacha = false) =>
        Reveal(answer.changes.listObtainedItem, then, answer.changes.GetObtainedItem("shopBonus"), shopGacha);

    /// <summary>Shows items side by side in a message box.</summary>
    /// <param name="text">The text above the items; none = "You got".</param>
    /// <param name="then">Called when the player has closed it, in whatever way.</param>
    public static void List(List<DB_Item> items, string? text = null, Action? then = null) =>
        MessageBoxes.WithItems(text ?? "UI_보상획득".FromTable(), items, then);

    /// <summary>
    /// Shows items side by side under a notice that the player doesn't expect, so that it waits for a pause even right
    /// after a click.
    /// </summary>
    public static void Announce(List<DB_Item> items, string text, Action? then = null) =>
        MessageBoxes.WithItems(text, items, then)?.Object.Get<HasteGuard>()!.Raise();
}

/// <summary>A window that unveils new items one after another.</summary>
public interface IItemReveal
{
    /// <summary>Called when the window has closed.</summary>
    Action? onClose { get; set; }

    /// <param name="listBonus">Items that come on top.</param>
    /// <param name="shopGacha">The items were drawn in the shop, which has a backdrop of its own.</param>
    void SetData(List<DB_Item> items, List<DB_Item> listBonus, bool shopGacha);
}
