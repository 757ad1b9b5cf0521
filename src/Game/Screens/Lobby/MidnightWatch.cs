using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Screens;

/// <summary>Asks for the new day's quests and bingo board when midnight passes in the lobby.</summary>
public sealed class MidnightWatch : Component
{
    DateTime? midnight;

    protected override void OnFrame()
    {
        if (LocalDateTime.UtcNow < midnight || !ClientSession.Instance.IsReadyForStart) return;
        if (midnight is not null) ClientSession.Instance.RESET_DAILY_DATA_IF_NEED();
        var inventory = GameDataManager.Instance.data.inventory;
        midnight = inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)?.ResetTime();
    }
}
