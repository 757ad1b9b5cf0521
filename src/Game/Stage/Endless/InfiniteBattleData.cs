using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>What the endless boss mode has brought so far. It lasts until the lobby is entered.</summary>
public sealed class InfiniteBattleData
{
    public readonly List<DB_Item> lstItemChangeData = [];

    /// <summary>The report is open, and opens again in the next fight.</summary>
    public bool showReport;

    /// <summary>How many fights there were since the mode was entered.</summary>
    public int totalPlayCount { get; private set; }

    /// <summary>How many fights there were since the report was cleared. Its sums and items are of these.</summary>
    public int playCount { get; private set; }

    public long accountExp { get; private set; }
    public long charExp { get; private set; }

    /// <summary>How many tickets are left. Each fight takes one.</summary>
    public static long TicketsLeft =>
        GameDataManager.Instance.data.inventory.GetItemCount(ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET);

    public void Merge(StagePlayData run, List<DB_Item> rewards)
    {
        totalPlayCount++;
        playCount++;
        accountExp += run.historyData.accountExp;
        charExp += run.charExp;
        foreach (var item in rewards)
            if (item.info is { stackCount: > 1 }) AddToStack(item); else lstItemChangeData.Add(item);
    }

    void AddToStack(DB_Item item)
    {
        if (lstItemChangeData.Find(row => row.ItemID == item.ItemID) is { } stack)
        {
            stack.ItemCount += item.ItemCount;
            return;
        }
        var copy = new DB_Item();
        copy.CopyFrom(item);
        lstItemChangeData.Add(copy);
    }

    public void ClearData()
    {
        playCount = 0;
        accountExp = 0;
        charExp = 0;
        lstItemChangeData.Clear();
    }

    public void StopPlay()
    {
        ClearData();
        totalPlayCount = 0;
    }
}
