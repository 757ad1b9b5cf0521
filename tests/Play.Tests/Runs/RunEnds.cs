namespace Velmora.Play.Tests;

/// <summary>Short ways to the end of a run, and to what its windows show.</summary>
static class RunEnds
{
    /// <summary>Starts a chapter of the first world at its boss.</summary>
    public static void BeginAtBoss(this Runner player, int chapter = 1, EWorld world = EWorld.eWorld1) =>
        player.BeginAt(world, chapter, Chapter.Length);

    public static void BeginAt(this Runner player, EWorld world, int chapter, int stage)
    {
        int charIndex = Runner.Game.data.account.character.characters.IndexOf(Runner.Game.currentChar);
        player.Cheat("Velmora_GoToStage", new { world, chpaterNum = chapter, stageNum = stage, charIndex });
        ClientSession.Instance.Send_PLAY_GAME_REQ(false, newGame: false, default, default, default, 0, 0, 0);
        player.UntilNextStage();
    }

    /// <summary>Waits until such a window is open and has finished its entrance.</summary>
    public static T UntilOpen<T>(this Visitor player) where T : Component
    {
        player.Until(() => Open<T>() is { } window && InputLock.Above(window.Object) is null);
        return Open<T>()!;
    }

    public static T? Open<T>() where T : Component => Scenes.FindAll<T>().Find(window => window.IsOn);

    /// <summary>The amounts in the reward cells below an object, by item.</summary>
    public static SortedDictionary<long, long> Shown(Component window) => new(
        window.Object.GetAllBelow<RewardCell>()
            .GroupBy(cell => cell.slot.data!.itemData!.ItemID)
            .ToDictionary(same => same.Key, same => same.Sum(cell => cell.slot.Amount)));

    /// <summary>How much the account holds of each item that players get to see.</summary>
    public static Dictionary<long, long> Owned() =>
        GameInfoManager.Instance.item.table.GetCurrent().Values
            .Where(item => item.Display)
            .ToDictionary(item => item.ID, Count);

    /// <summary>
    /// How much the account holds of an item. The inventory counts only one of several items that don't stack.
    /// </summary>
    static long Count(ItemInfo item) => item.stackCount > 1
        ? Runner.Game.data.inventory.GetItemCount(item.ID)
        : Runner.Game.data.inventory.items.Count(row => row.ItemID == item.ID);

    public static SortedDictionary<long, long> GainedSince(Dictionary<long, long> before)
    {
        var gains = Owned().Where(now => now.Value > before[now.Key]);
        return new(gains.ToDictionary(now => now.Key, now => now.Value - before[now.Key]));
    }
}
