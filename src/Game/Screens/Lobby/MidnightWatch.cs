using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Screens;

/// <summary>
/// Asks for the new day's quests, bingo board and letters when midnight passes in the lobby, and for the new seasons
/// when the month ends, or a clock that was ahead is set right.
/// </summary>
public sealed class MidnightWatch : Component
{
    DateTime? midnight;

    /// <summary>The season that the lobby has followed into: a refusal is not repeated.</summary>
    long? followed;

    /// <summary>
    /// The time a second ago. The server's clock may be a little behind, and would find a request at midnight too early.
    /// </summary>
    static DateTime SettledTime => LocalDateTime.UtcNow.AddSeconds(-1);

    static ClientSession Session => ClientSession.Instance;
    static TotalGameData Data => GameDataManager.Instance.data;

    protected override void OnFrame()
    {
        if (!Session.IsReadyForStart) return;
        WatchDay();
        WatchMonth();
    }

    void WatchDay()
    {
        if (SettledTime < midnight) return;
        if (midnight is not null)
        {
            Session.RESET_DAILY_DATA_IF_NEED();
            Session.Send_POSTBOX_UPDATE_REQ();
        }
        midnight = Data.inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)?.ResetTime();
    }

    void WatchMonth()
    {
        var pass = Data.account.battlePass;
        long season = pass.CalcSeasonNumber();
        followed ??= pass.dbBattlePass.SeasonNumber;
        if (season == followed || season != pass.SeasonOf(SettledTime)) return;
        followed = season;

        // The pass's own window may have asked for its season already.
        if (season != pass.dbBattlePass.SeasonNumber) Session.Send_BATTLEPASS_UPDATE_SEASON_REQ();
        Session.Send_RANK_DATA_REQ(RankTableType.RankGame, topData: false, myData: true, changeNo: -1);
    }
}
