using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Asks the server to open time boxes, one at a time, and reveals what was in them.</summary>
/// <param name="onAnswer">Called when a box has been opened, or its timer started.</param>
public sealed class TimeBoxRequests(Action onAnswer)
{
    readonly WindowRequest request = new();

    /// <summary>Called when the player has closed the reveal of a reward.</summary>
    public Action? onReceiveReward;

    /// <inheritdoc cref="WindowRequest.IsBusy"/>
    public bool IsBusy => request.IsBusy;

    static ClientSession Session => ClientSession.Instance;

    public void StartTimer(long box) => request.Send<TIME_REWARD_BOX_OPEN_ACK>(
        (ok, fail) => Session.Send_TIME_REWARD_BOX_OPEN_REQ(box, ok, fail), OnTimerStarted);

    /// <param name="byCash">Whether gems open the box before it is ready.</param>
    public void Open(long box, bool byCash) => request.Send<TIME_REWARD_BOX_REWARD_ACK>(
        (ok, fail) => Session.Send_TIME_REWARD_BOX_REWARD_REQ(box, byCash, adsLogDatas: null, ok, fail), OnBoxOpened);

    /// <summary>Opens a box before it is ready, after a short break.</summary>
    public void OpenAfterBreak(long box) => request.SendAfterBreak<TIME_REWARD_BOX_REWARD_ACK>(
        (log, ok, fail) => Session.Send_TIME_REWARD_BOX_REWARD_REQ(box, openByCash: false, log, ok, fail), OnBoxOpened);

    void OnTimerStarted(TIME_REWARD_BOX_OPEN_ACK answer)
    {
        Velmora_Analytics.LogEvent(Velmora_Analytics.tiemBoxOpen);
        onAnswer();
    }

    void OnBoxOpened(TIME_REWARD_BOX_REWARD_ACK answer)
    {
        onAnswer();
        Rewards.Reveal(answer, onReceiveReward);
        Velmora_Analytics.LogEvent(Velmora_Analytics.tiemBoxGetReward);
    }
}
