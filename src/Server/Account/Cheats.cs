/*
 * Runs one developer command on the account that sends the request. Carry checks the option, reads
 * the arguments from JSON, picks the command by its name and then puts the account's run into the
 * answer. The commands share one Arguments record, in which fields that the JSON leaves out keep
 * their defaults. Carry checks the ranges of exp and amount for all of them; further checks stand
 * in a command's own method, ahead of its changes.
 */
using Dapper;

namespace Velmora.Server;

/// <summary>The developers' cheats. They work only with <see cref="ServerOptions.AllowCheats"/>.</summary>
static class Cheats
{
    /// <summary>
    /// The most items that a cheat gives of a kind that is made or
    /// opened one by one. A mistyped million would hold up the server.
    /// </summary>
    const int MostPieces = 1000;

    /// <summary>The arguments of all cheats, named as in the developer console.</summary>
    sealed record Arguments(
        long exp = 0, EHeroType eHeroType = 0, long itemid = 0, long amount = 0, EItemGrade grade = 0, EWorld world = 0,
        int chpaterNum = 1, int stageNum = 1, int charIndex = 0);

    public static void Carry(RequestScope my, CHEAT_REQ ask, CHEAT_ACK answer)
    {
        Refusal.Unless(my.Options.AllowCheats);
        var with = Json.Read<Arguments>(ask.jsonBaseCheat) ?? new();
        Refusal.Unless(with is { exp: >= 0 and <= int.MaxValue, amount: >= 0 and <= int.MaxValue });
        switch (ask.typeBaseCheat)
        {
            case "AllOpen": OpenAll(my); break;
            // With eAccount the points go to the account itself. Any other type falls through to
            // the next case, which needs a hero of that type.
            case "Velmora_AddExp" when with.eHeroType == EHeroType.eAccount: my.AddAccountExp(with.exp); break;
            case "Velmora_AddExp": my.AddHeroExp(my.Heroes.FindByHeroType(with.eHeroType).OrRefuse(), with.exp); break;
            case "Velmora_AddGold": my.Give(ItemInfoManager.ITEMID_GOLD, with.amount); break;
            case "Velmora_AddItem": AddItem(my, with); break;
            case "Velmora_AddTicket": AddTickets(my, with.amount); break;
            case "Velmora_GoToStage": GoToStage(my, with); break;
            case "Velmora_ResetAccount": Reset(my); break;
            case "Reset_Bingo": Bingo.DealBoard(my); break;
            default: throw new Refusal(No.NotAllowed);
        }
        answer.stagePlayData = my.Run;
    }

    static void OpenAll(RequestScope my)
    {
        // This must be looked up before the loop opens every hero, or it would just be the first
        // in the list. The cleared chapters are recorded for this hero.
        var first = my.Heroes.characters.Find(c => c.IsOpen).OrRefuse();
        foreach (var hero in my.Heroes.characters)
        {
            hero.IsOpen = true;
            my.Store.UpdateCharacter(hero);
        }
        foreach (var (difficulty, world, chapterNo) in Chapter.AllAt(EDifficulty.eNormal))
        {
            // Passing Chapter.Length, the highest stage that GoToStage accepts, marks the whole
            // chapter as cleared.
            my.Heroes.UpdateClearStageNo(
                first.CharacterUID, DungeonType.WORLD, difficulty, world, chapterNo, 0, Chapter.Length);
            my.Inventory.InsertAutoRechargeItem(difficulty, world);
        }
    }

    static void AddItem(RequestScope my, Arguments with)
    {
        var item = GameInfoManager.Instance.item.table.Find(with.itemid).OrRefuse();
        bool isOneByOne = item.stackCount == 1 || item.ItemType == EItemType.eRandomPick;
        // For example, 1001 pieces of an item with stackCount 1 are refused, while 1001 of a
        // stackable one pass unless it is a random pick.
        Refusal.Unless(with.amount <= MostPieces || !isOneByOne);
        Refusal.Unless(with.grade is >= EItemGrade.eNormal and < EItemGrade.eEnd);
        my.Give(with.itemid, with.amount, with.grade);
    }

    static void AddTickets(RequestScope my, long amount)
    {
        my.Give(ItemInfoManager.ITEMID_TICKET, amount);
        my.Give(ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET, amount);
        foreach (var dungeon in GameInfoManager.Instance.stage.table_SpeicalDungeonDef.GetCurrent().Values)
            if (dungeon.IsSpecial) my.Give(dungeon.TicketID, amount);
    }

    static void GoToStage(RequestScope my, Arguments with)
    {
        // charIndex is a position in the hero list, not an ID; one outside the list gives null and
        // is refused.
        var hero = my.Heroes.characters.ElementAtOrDefault(with.charIndex).OrRefuse();
        Refusal.Unless(hero.IsOpen);
        Refusal.Unless(with.stageNum is >= 1 and <= Chapter.Length);
        var place =
            new RunPlace(new() { dungeonType = DungeonType.WORLD, world = with.world, chapterNo = with.chpaterNum });
        place.DemandExistence();
        var run = NewRun.Make(my, place, [hero]);
        run.stage = with.stageNum;
        run.stageData.charHP = NewRun.FullHealth;
        run.stageData.charMP = NewRun.FullHealth;
        // The checks and the making of the new run come before this, so a refusal there leaves the
        // current run in place.
        RunEnd.Abandon(my);
        my.Keep(run);
    }

    /// <summary>
    /// Deletes the account's rows except its identities and login key; the next sign-in starts afresh.
    /// </summary>
    static void Reset(RequestScope my)
    {
        // Deleting rows in SQL does not change objects in memory, so the connection's Cache has to
        // go too.
        my.Afterwards(() => my.Connection.Cache = null);
        using var connection = my.Store.GetConnection(0);
        // The tables are found by their AccountUID column, so a new table that has one is included
        // without a change here. GdInviteNumber is among them: the account loses its invite
        // number, and InviteNumbers.Of draws another when next asked.
        var tables = connection.Query<string>("""
            select t.name from sqlite_master t join pragma_table_info(t.name) c on c.name='AccountUID' collate nocase
            where t.type='table' and t.name not in ('GdIdentity', 'GdLoginKey')
            """).ToList();
        // SQL takes no parameter for a table name, so the name goes into the text; it comes from
        // the schema, not from the request.
        foreach (var table in tables)
            connection.Execute($"delete from {table} where AccountUID=@AccountUID", new { my.AccountUID });
    }
}
