namespace Velmora.Server;

/// <summary>Takes what a request costs. Who can't pay is refused, which rolls everything back.</summary>
static class Costs
{
    public static void Take(this RequestScope my, long itemID, long amount)
    {
        if (amount > 0) Refusal.Unless(my.Inventory.DecreaseItem(itemID, amount), No.NotEnough);
    }
}
