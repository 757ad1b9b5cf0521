using Velmora.Account;

namespace Velmora.Ui;

public static class PriceText
{
    /// <summary>
    /// Shows a price in outlined letters. They are red when the account holds less of the item. The button around them
    /// counts as one that spends; see <see cref="PriceTag"/>.
    /// </summary>
    /// <param name="amount">The price; 0 = the text stands for something that costs nothing.</param>
    public static void SetResourceText(
        this Text label, LocalizedKeyArgs args, long itemID, long amount, Colour normalColor)
    {
        label.SetKeyArgs(args);
        label.Object.GetOrAdd<PriceTag>().Cost = new(itemID, amount);
        bool isShort = GameDataManager.Instance.data.inventory.GetItemCount(itemID) < amount;
        label.Colour = isShort ? TextColours.LackOnNight : normalColor;
    }
}
