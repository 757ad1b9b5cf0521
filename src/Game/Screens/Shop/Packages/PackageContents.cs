using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>What a bundle holds, as a row of slots that pop up in turn.</summary>
public sealed class PackageContents : UiComponent
{
    /// <summary>The template of a place in the row. Its tween brings in the slot that lies in it.</summary>
    [Authored] public SceneObject slotTemplate = null!;

    /// <summary>Seconds before the first slot pops up, and between two slots.</summary>
    [Authored] public float firstDelay, interval = 0.08f;

    /// <summary>
    /// Degrees between two neighbouring slots, which spreads them like a hand of cards; 0 = they stand straight.
    /// </summary>
    [Authored] public float fan;

    public void Show(ShopInfo offer)
    {
        List<DB_Item> items = [.. RewardPreview.All(offer.RewardStringID)];
        if (RewardPreview.Item(offer.ItemID, offer.ItemCount) is { } own) items.Insert(0, own);

        Object.DestoryAllChildren(recycle: false);
        float middle = (items.Count - 1) / 2f;
        foreach (var (i, item) in items.Index())
        {
            var place = slotTemplate.Copy(Object);
            place.Placement.LocalAngles = new(0, 0, (middle - i) * fan);
            place.GetBelow<UIComponent_ItemSlot>()?.ShowReward(item);
            place.GetBelow<Tween>()?.delay = firstDelay + i * interval;
        }
    }
}
