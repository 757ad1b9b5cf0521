/*
 * Trades three runes of equal level for a chance at one of the next level, whose first table entry
 * sets the success rate.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Combines three runes of one level into one of the next. On failure only the first is kept.</summary>
static class RuneComposition
{
    public static void Compose(RequestScope my, RUNE_COMPOSE_REQ ask, RUNE_COMPOSE_ACK answer)
    {
        var runes = my.Items(ask.listUID, EItemType.eRune);
        int level = runes.FirstOrDefault()?.GetLevel() ?? 0;
        Refusal.Unless(runes.Count == 3);
        Refusal.Unless(runes.TrueForAll(r => r.GetLevel() == level));
        var next = GameInfoManager.Instance.item.table_Rune.FindByOwner(level + 1).OrRefuse(No.NotAllowed);

        answer.success = Chance.Of(next[0].ComposeSuccessRate);
        // Deletes all three on success, but only the second and third on failure.
        foreach (var rune in runes.Skip(answer.success ? 0 : 1)) my.Inventory.DeleteItemByUID(rune.ItemUID);
        if (!answer.success) return;
        // One of the three used runes, picked at random, decides the type of the new one.
        var element = runes.RandomSelect()!.runeInfo!.RuneType;
        my.Give(next.Find(r => r.RuneType == element).OrRefuse(No.NotAllowed).ID, 1);
        my.Count(AchieveActionType.eRuneCompose, 1);
    }
}
