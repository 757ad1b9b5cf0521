using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One item of the account, and what can be done with it.</summary>
public sealed partial class UIPopup_Item : UIPopup
{
    /// <summary>Set by the opener, who sends the request. The popup closes after each.</summary>
    public Action<DB_Item>? onClickEquip, onClickUnEquip, onClickNewAbility, onClickAbilityMigration;

    /// <summary>Gets the UID of the box and the chosen entry.</summary>
    public Action<long, DB_Item>? onClickOpenSelectBox;

    public DB_Item? itemData { get; private set; }
    public bool nowEquipped { get; private set; }

    /// <summary>Opens the popup for an item; the caller then sets the callbacks that it serves.</summary>
    public static UIPopup_Item? Open(DB_Item item)
    {
        var popup = UISystem.Instance.Show<UIPopup_Item>("UIPopup_Item");
        popup?.SetData(item, item.IsEquiped());
        return popup;
    }

    public void SetData(DB_Item data, bool nowEquipped) => (itemData, this.nowEquipped) = (data, nowEquipped);

    /// <summary>The item's stats as lines of text.</summary>
    /// <param name="levelupEnable">With the gain of the next level.</param>
    /// <param name="broken">With a last line that says that it cannot be improved.</param>
    public static List<LocalizedKeyArgs> GetStatValues(bool levelupEnable, bool broken, DB_Item item)
    {
        var lines = StatsOf(item, levelupEnable).ConvertAll(stat => stat.ToLine());
        if (broken) lines.Add(new("아이템강화불가"));
        if (ItemInfoManager.PetLine(item) is { } pet) lines.Add(pet);
        return lines;
    }

    static List<StatChange> StatsOf(DB_Item item, bool levelupEnable) =>
        levelupEnable ? StatChange.ToNextLevel(item) : StatChange.Of(item.GetStats());

    /// <inheritdoc cref="Cost.ShowGotoShopDialog"/>
    public static void ShowGotoShopDialog(long itemID, long needCount, string gotoCategory) =>
        new Cost(itemID, needCount, gotoCategory).ShowGotoShopDialog();
}
