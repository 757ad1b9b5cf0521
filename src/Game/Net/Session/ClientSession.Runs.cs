/*
 * Takes a run from its start through stages, deaths, revivals and purchases to its end or
 * deletion. The Send_ methods report what the player does, and the Recv_ methods bring
 * dataManager.data.playData in line with the answer. An onRecieve replaces the registered Recv_
 * method, so a caller who passes one takes over its work. Deletion is the exception: it does both.
 */
using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net;

// Runs: their beginning, their stages and their end.
public sealed partial class ClientSession
{
    public void Send_PLAY_GAME_REQ(
        bool bBossOnly, bool newGame, DungeonType dungeonType, EDifficulty difficulty, EWorld world, int chapterNo,
        long uidChar, long activeSkill, List<PLAY_GAME_REQ.ReserveCharData>? listReserveChar = null,
        Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        // Logged when the request is made, before the server has agreed. Continuing a run, with
        // newGame false, logs no start.
        if (newGame) Velmora_Analytics.LevelStart(dungeonType, difficulty, world);
        // A null listReserveChar is sent as an empty list. The Start_OneCharacter switch is
        // inverted: while it is on, allOpenCharacter is false. The runKey is drawn anew for each
        // call and is at least 1, so it can't be 0.
        var request = new PLAY_GAME_REQ
        {
            bossOnly = bBossOnly, newGame = newGame,
            dungeonType = dungeonType, difficulty = difficulty, world = world, chapterNo = chapterNo,
            uidChar = uidChar, activeSkill = activeSkill, reserveChar = [.. listReserveChar ?? []],
            allOpenCharacter = !RemoteConfigInit.Instance.GetBool("Start_OneCharacter"),
            runKey = Random.Shared.NextInt64(1, long.MaxValue),
        };
        Send(request, onRecieve, onFail);
    }

    public void Recv_PLAY_GAME_ACK(BaseACK packet)
    {
        // The order matters: the run is stored first, then its hero is selected, since the
        // analytics call reads currentHeroType. The scene is loaded last, when both are in place.
        var run = ((PLAY_GAME_ACK)packet).stagePlayData;
        dataManager.data.UpdatePlayData(run);
        dataManager.ChangeCharByUID(run.uidChar);
        Velmora_Analytics.WorldDungeonFirstStart(dataManager.currentHeroType);
        Scenes.Load("Velmora_StageLoading");
    }

    public void Send_NEXT_STAGE_REQ(
        StagePlayData playData, Action<BaseACK>? onRecieve = null, Action? onFail = null,
        Action<string>? onRefused = null) =>
        SendPacket<NEXT_STAGE_ACK>(new NEXT_STAGE_REQ { stagePlayData = playData }, onRecieve, onFail, onRefused);

    /// <summary>
    /// Has neither callback nor onFail: a notice gets no answer.
    /// </summary>
    public void Send_DIE_NOT()
    {
        Velmora_Analytics.FirstDie();
        SendPacket(new DIE_NOT());
    }

    public void Send_REVIVAL_REQ(
        bool useTicket, AdsLogDatas? adsLogDatas, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        // The flag showAds is derived from the ad data, so it is true exactly when that data is
        // sent along.
        var request = new REVIVAL_REQ
        {
            useTicket = useTicket,
            showAds = adsLogDatas is not null,
            adsLogData = adsLogDatas,
        };
        Send(request, onRecieve, onFail);
    }

    /// <summary>Tells that the hero has died. The lists are copied, since the answer empties the stage's.</summary>
    public void Send_SPAWN_NEXT_CHAR_REQ(StagePlayData.StageData stageData, long uidFallenChar, Action? onFail = null)
    {
        var request = new SPAWN_NEXT_CHAR_REQ
        {
            uidFallenChar = uidFallenChar,
            deleteAbility = [.. stageData.deleteAbility],
            newAbility = [.. stageData.newAbility],
            itemAbilty = stageData.itemAbility,
            choices = dataManager.data.playData,
        };
        SendPacket(request, onFail);
    }

    public void Recv_SPAWN_NEXT_CHAR_ACK(BaseACK packet)
    {
        // The answer confirms the abilities that the request reported, so they are dropped and the
        // next request doesn't repeat them. After an error this handler doesn't run, and the lists
        // keep their entries.
        var stage = dataManager.data.playData.stageData;
        stage.deleteAbility.Clear();
        stage.newAbility.Clear();
    }

    public void Send_MERCHANT_BUY_REQ(MerchantSelectData data, Action? onFail = null) =>
        SendPacket(new MERCHANT_BUY_REQ { data = data }, onFail);

    public void Recv_MERCHANT_BUY_ACK(BaseACK packet)
    {
        // The offer is found by its tempUID and marked as sold. If the run's history has no such
        // offer, nothing happens.
        long bought = ((MERCHANT_BUY_ACK)packet).changeData.tempUID;
        if (dataManager.data.playData.historyData.merchantData.Find(offer => offer.tempUID == bought) is { } sold)
            sold.complete = true;
    }

    public void Send_END_GAME_REQ(
        StagePlayData playData, EGameEndReason reason, Action<BaseACK>? onRecieve = null, Action? onFail = null,
        Action<string>? onRefused = null)
    {
        // Logged before sending, so a refused or lost request counts too.
        Velmora_Analytics.WorldDungeonFirstEnd();
        Send(new END_GAME_REQ { stagePlayData = playData, endReason = reason }, onRecieve, onFail, onRefused);
    }

    public void Send_BATTLE_END_CARD_SELECT_REQ(
        int selectIndex, long priceItemID, long price, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new BATTLE_END_CARD_SELECT_REQ
        {
            selectIndex = selectIndex,
            priceItemID = priceItemID,
            price = price,
        };
        Send(request, onRecieve, onFail);
    }

    public void Send_SPECIAL_DUNGEON_CASH_PLAY_REQ(
        long shopInfoID, DungeonType dungeonType, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new SPECIAL_DUNGEON_CASH_PLAY_REQ { shopInfoID = shopInfoID, dungeonType = dungeonType };
        Send(request, onRecieve, onFail);
    }

    public void Send_DELETE_GAME_PLAYDATA_REQ(Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        // A callback takes the place of the registered handler, so the caller's onRecieve is not
        // passed on directly. OnDeleted empties the local run first, and the caller then sees the
        // account without it.
        Send(new DELETE_GAME_PLAYDATA_REQ(), OnDeleted, onFail);

        void OnDeleted(BaseACK answer)
        {
            Recv_DELETE_GAME_PLAYDATA_ACK(answer);
            onRecieve?.Invoke(answer);
        }
    }

    /// <summary>
    /// Replaces the run with a blank one. It is also the registered handler, for answers that come
    /// without a callback.
    /// </summary>
    public void Recv_DELETE_GAME_PLAYDATA_ACK(BaseACK packet) => dataManager.data.UpdatePlayData(new());
}
