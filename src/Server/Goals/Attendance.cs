namespace Velmora.Server;

/// <summary>Attendance: a stamp for each day on which the player comes, and its reward.</summary>
static class Attendance
{
    public static void Attend(RequestScope my, ATTENDANCE_REQ ask, ATTENDANCE_ACK answer)
    {
        Refusal.Unless(my.Inventory.DecreaseItem(ItemInfoManager.ITEMID_ATTENDANCE_TICKET, 1), No.Gone);
        my.Give(ItemInfoManager.ITEMID_ATTENDANCE_SUM, 1);
        var days = GameInfoManager.Instance.quest.attendanceTable;
        long day = (my.Inventory.GetItemCount(ItemInfoManager.ITEMID_ATTENDANCE_SUM) - 1) % days.GetCurrent().Count + 1;
        var reward = days.Find(day).OrRefuse();
        my.Give(reward.ItemID, reward.ItemCount);
    }
}
