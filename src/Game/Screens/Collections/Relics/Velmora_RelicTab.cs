using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The cabinet with every relic of the game, and the total of what the owned ones give.</summary>
public sealed class Velmora_RelicTab : UIPopup
{
    [Authored] public GridGroup materialGrid = null!;
    [Authored] public UIComponent_ItemSlot_Relic slotTemplate = null!;

    /// <summary>The columns of the total of all relics, which are filled one after the other.</summary>
    [Authored] public List<Text> totalStats = [];

    /// <summary>How many lines a column of the total takes before the next one begins.</summary>
    [Authored] public int linesInColumn = 6;

    /// <summary>The note that stands in place of the total while the account has no relic.</summary>
    [Authored] public SceneObject emptyNote = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        if (dcInventory.Check(Inventory.dfItem)) Draw();
    }

    void Draw()
    {
        // A slot stays with its kind of relic, so that its bar can ease to a new count.
        var kinds = GameInfoManager.Instance.item.GetAllRelics();
        materialGrid.Rebuild(slotTemplate.Object, kinds, (cell, kind) =>
            cell.Get<UIComponent_ItemSlot_Relic>()!.SetData(Relics.RowOf(kind)));

        var total = new StatInfo();
        StatInfo.CalcRelicStat(kinds.ConvertAll(Relics.RowOf).FindAll(Relics.IsOwned), total);
        _UpdateTotalStats(ItemInfoManager.StatToKeyArgs(total));
    }

    void _UpdateTotalStats(List<LocalizedKeyArgs> lines)
    {
        emptyNote.Active = lines.Count == 0;
        for (int i = 0; i < totalStats.Count; i++)
            totalStats[i].SetListKeyArgs([.. lines.Skip(i * linesInColumn).Take(linesInColumn)]);
    }
}
