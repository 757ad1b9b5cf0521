using System.Runtime.CompilerServices;

namespace Velmora.Server;

/// <summary>Takes what a request costs. Who can't pay is refused, which rolls everything back.</summary>
static class Costs
{
    public static void Take(
        this RequestScope my, long itemID, long amount,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (amount > 0 && !my.Inventory.DecreaseItem(itemID, amount))
            throw new Refusal(No.NotEnough, $"there are {amount} of item {itemID}", file, line);
    }
}
