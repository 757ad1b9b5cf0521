using Velmora.Data;

namespace Velmora.Account;

// Merging the changes of a server answer.
public sealed partial class TotalGameData
{
    /// <summary>
    /// Called when the account or a hero gains a level, with
    /// "Account" or the name of the hero's type. The session sets it.
    /// </summary>
    public static ref Action<string, int>? ReportLevel => ref reportLevel.Value;
    static readonly PerRun<Action<string, int>?> reportLevel = new();

    /// <summary>
    /// Takes over the changes of an answer. The session calls it once for each
    /// answer, before anybody else gets that. The rows are kept, not copied.
    /// </summary>
    public void MergeAssetChange(AssetChangeData? changes)
    {
        if (changes is null) return;
        Replace(changes.dbAccount);
        Merge(changes.itemChange, Take);
        Merge(changes.autoRecharge, inventory.UpsertAutoRechargeItemData);
        Merge(changes.character, Take, dfCharacterChange);      // first: later rows may belong to a new hero
        Merge(changes.keyvalue, account.keyValues.Merge);
        Merge(changes.characterSkill, account.character.Merge, dfCharacterChange);
        Merge(changes.ability, account.ability.UpsertData, dfAbilityChange);
        Merge(changes.characterLastPlay, account.character.Merge);
        Merge(changes.characterWorldClear, account.character.Merge);
        account.serverData.Merge(changes.serverData);
        Merge(changes.accountPost, account.postBox.Merge, dfPostBoxChange);
        Merge(changes.achieve, account.achieveData.Merge, dfAchieveChange);
        Merge(changes.dailyQuest, account.achieveData.Merge, dfDailyQuestChange);
        Merge(changes.dbRankGame, account.rankGameData.Merge, dfRankGameChange);
        if (changes.rankGameQuests.Count > 0)
            Merge(changes.rankGameQuests, account.rankGameData.MergeQuests, dfRankGameChange);
        Merge(changes.bingoCell, account.achieveData.Merge, dfEventBingoDataChange);
        Merge(changes.battlePass, account.battlePass.Merge, dfBattlePass);
        Merge(changes.battlePassClearData, account.battlePass.dbBattlePassClear.CopyFrom, dfBattlePass);
        if (changes.playData is { } run) UpdatePlayData(run.WithStageOf(playData));
    }

    static void Merge<T>(List<T> rows, Action<T> take, ZDataFlag? flag = null) where T : class
    {
        foreach (var row in rows) Merge(row, take, flag);
    }

    static void Merge<T>(T? row, Action<T> take, ZDataFlag? flag = null) where T : class
    {
        if (row is null) return;
        take(row);
        flag?.Dirty();
    }

    void Replace(DB_Account? row)
    {
        if (row is null) return;
        int level = account.GetLevel();
        account.dbAccount = row;
        if (account.GetLevel() != level) ReportLevel?.Invoke("Account", account.GetLevel());
        dfAccountChange.Dirty();
    }

    void Take(DB_Character row)
    {
        int? level = account.character.GetCharacter(row.CharacterUID)?.GetLevel();
        account.character.Merge(row);
        if (level is not null && row.GetLevel() != level)
            ReportLevel?.Invoke(row.characterType.ToString(), row.GetLevel());
    }

    void Take(ItemChangeData change)
    {
        if (change.item.ItemCount != 0) inventory.UpsertItemData(change.item);
        else inventory.DeleteItemByUID(change.item.ItemUID);
    }
}
