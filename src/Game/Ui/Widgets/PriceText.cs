using Velmora.Account;

namespace Velmora.Ui;

public static class PriceText
{
    /// <summary>Shows a price in outlined letters. They are red when the account holds less of the item.</summary>
    public static void SetResourceText(
        this Text label, LocalizedKeyArgs args, long itemID, long amount, Colour normalColor)
    {
        label.SetKeyArgs(args);
        bool isShort = GameDataManager.Instance.data.inventory.GetItemCount(itemID) < amount;
        label.Colour = isShort ? TextColours.LackOnNight : normalColor;
    }
}
