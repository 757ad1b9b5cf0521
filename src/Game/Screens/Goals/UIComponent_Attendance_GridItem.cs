using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One day of the attendance: its reward, and a postmark once it is taken.</summary>
public sealed class UIComponent_Attendance_GridItem : UiComponent
{
    [Authored] public UIComponent_ItemSlot slot = null!;
    [Authored] public Text dayText = null!;

    /// <summary>The tween that brings the postmark down on a day that is taken before the player's eyes.</summary>
    [Authored] public Tween landing = null!;

    /// <summary>Called when the landing begins.</summary>
    public Action? onStamped;

    /// <summary>The number of the day, from 1; 0 before it is first filled.</summary>
    int day;
    int progressDay;

    bool IsStamped => progressDay >= day;

    /// <param name="progressDay_">How many days of the cycle are taken.</param>
    public void SetData(int day_, int progressDay_)
    {
        bool wasWaiting = day > 0 && !IsStamped;
        day = day_;
        progressDay = progressDay_;
        _UpdateUIs();
        if (!wasWaiting || !IsStamped) return;
        landing.Restart();
        onStamped?.Invoke();
    }

    void _UpdateUIs()
    {
        dayText.SetKeyFormat("UI_ATTENDANCE_DAY", day);
        var reward = GameInfoManager.Instance.quest.attendanceTable.Find(day);
        slot.ShowReward(reward is null ? null : RewardPreview.Item(reward.ItemID, reward.ItemCount));
        slot.ShowCheck(IsStamped);
        slot.ShowDisableMask(IsStamped);
    }
}
