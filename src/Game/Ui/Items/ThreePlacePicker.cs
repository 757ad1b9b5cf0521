using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// The choice of three items that go together, for fusing or joining them. A new one takes the first free place, a
/// fourth replaces the first, and one of another kind starts anew. A click on a filled place empties it.
/// </summary>
public sealed class ThreePlacePicker : UiComponent
{
    /// <summary>The three places. A tween on a place is played when an item lands in it.</summary>
    [Authored] public List<UIComponent_ItemSlot> materialItem = [];

    /// <summary>Whether two items can be chosen together.</summary>
    public Func<DB_Item, DB_Item, bool> goTogether = (_, _) => true;

    /// <summary>Called after every change of the choice.</summary>
    public Action? onChanged;

    readonly DB_Item?[] items = new DB_Item?[3];

    /// <summary>
    /// The items that are chosen, in the order of their places. An empty place may lie between two of them.
    /// </summary>
    public List<DB_Item> Chosen => [.. items.OfType<DB_Item>()];

    public bool IsFull => Array.IndexOf(items, null) < 0;

    /// <summary>The first item that is chosen; none before that. It decides which others can be added.</summary>
    public DB_Item? selectedItem => Array.Find(items, item => item is not null);

    public bool IsCraftMaterial(DB_Item item) => PlaceOf(item) >= 0;

    protected override void OnCreated()
    {
        foreach (var place in materialItem)
        {
            place.showLevel = place.showEquiped = true;
            place.showGuideEquip = place.showGuideLevelUp = place.showGuideGradeUp = false;
            place.onClick = (data, _) => _RemoveFromMaterial(data.itemData);
        }
    }

    /// <summary>Chooses the item, or takes it back if it is chosen. True if it is chosen now.</summary>
    public bool Toggle(DB_Item item)
    {
        if (IsCraftMaterial(item))
        {
            _RemoveFromMaterial(item);
            return false;
        }
        if (IsOfAnotherKind(item)) Array.Clear(items);
        int place = Math.Max(0, Array.IndexOf(items, null));
        items[place] = item;
        materialItem[place].Object.Get<Tween>()?.Restart();
        Show();
        return true;
    }

    public void Reset()
    {
        Array.Clear(items);
        Show();
    }

    /// <summary>Ticks a chosen candidate, and darkens one that would start a new choice.</summary>
    public void Mark(DB_Item item, UIComponent_ItemSlot slot)
    {
        slot.ShowCheck(IsCraftMaterial(item));
        slot.ShowDisableMask(IsOfAnotherKind(item));
    }

    bool IsOfAnotherKind(DB_Item item) => selectedItem is { } first && !goTogether(first, item);

    int PlaceOf(DB_Item? item) => Array.FindIndex(items, chosen => chosen is not null && chosen == item);

    void _RemoveFromMaterial(DB_Item? item)
    {
        if (PlaceOf(item) is not (>= 0 and var place)) return;
        items[place] = null;
        Show();
    }

    void Show()
    {
        foreach (var (place, item) in materialItem.Zip(items)) place.SetData(item);
        onChanged?.Invoke();
    }
}
