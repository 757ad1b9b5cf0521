/*
 * Checks the store against a real database file: requests that fail, first logins, letters and
 * friends, and then the way to stored procedures. The first tests open a TempStore and read back
 * through its connections what the store has written. For the procedures, WithProcedures stands in
 * front of such a store and notes each call with its parameter names instead of running it. Code
 * that finds its store through the current thread needs a ThreadContext to be entered first, and
 * changes made on the way are gathered in AssetChangeData.
 */
using System.Data;
using Dapper;
using Velmora.Account;

namespace Velmora.Data.Tests;

public class StoreTests
{
    const long Me = 1001, Friend = 1002;

    /// <summary>
    /// Wraps an object whose properties become the parameters of a query.
    /// </summary>
    static DynamicParameters Of(object values) => new(values);

    /// <summary>
    /// Makes each insert into GdAchieve fail inside the database, which is how one of the faults
    /// comes about; the other faults don't touch that table.
    /// </summary>
    const string FullDisk =
        "create trigger Full before insert on GdAchieve begin select raise(abort, 'disk full'); end";

    // What goes wrong after the player has paid.
    public static TheoryData<string, Action<IDatabase>> Faults => new()
    {
        { "an error", _ => throw new InvalidOperationException() },
        { "a row that can't be merged", store => store.UpdateAchieve(new() { AccountUID = Me, AchieveGroupID = 1 }) },
        { "a row that is not there", store => store.UpdateItem(new() { ItemUID = 99 }, 1) },
        { "a row that has gone before", store => store.DeleteItem(new() { ItemUID = 99 }, -1) },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_request_that_fails_changes_nothing(string fault, Action<IDatabase> what)
    {
        using var world = new World();
        using var temp = new TempStore();
        var item = temp.Store.InsertItem(new() { AccountUID = Me, ItemID = 10002, ItemCount = 500 });
        using (var connection = temp.Store.GetConnection(0))
            connection.Execute(FullDisk);

        // The payment is made first and then the fault. A fault may throw, or be remembered so
        // that Commit returns false; in both cases leaving the block must undo the payment, and
        // 500 is there again.
        using (var request = temp.Store.BeginRequest())
        {
            item.ItemCount = 0;
            temp.Store.UpdateItem(item, -500);
            // A request sees what it did.
            using (var own = temp.Store.GetConnection(0))
                Assert.Equal(0, own.SelectSP(DB_Item.SP_SelectAll, item)!.ItemCount);
            if (Record.Exception(() => what(temp.Store)) is null) Assert.False(request.Commit(), fault);
        }
        using var after = temp.Store.GetConnection(0);
        Assert.Equal(500, Assert.Single(after.SelectSPList<DB_Item>(DB_Item.SP_SelectAll)).ItemCount);
    }

    [Fact]
    public void A_new_account_gets_its_heroes_once()
    {
        // Skills are numbered by row, from 1. Hero 100 has skill 1 from level 5 and skill 2 from
        // level 1, so it starts with 2, although 1 comes first in the table. Hero 101 starts with
        // 3.
        using var tables = new TableSet()
            .With("Ability",
                new { HeroType = 100, AssetType = "ActiveSkill", openLevel = 5 },
                new { HeroType = 100, AssetType = "ActiveSkill", openLevel = 1 },
                new { HeroType = 101, AssetType = "ActiveSkill", openLevel = 1 })
            .Load();
        using var temp = new TempStore();
        Assert.True(temp.Store.TryLogin(Me, "", "", "")!.IsNew);
        Assert.False(temp.Store.TryLogin(Me, "", "", "")!.IsNew);

        using var connection = temp.Store.GetConnection(0);
        var heroes = connection.SelectSPList<DB_Character>(DB_Character.SP_SelectAll, Of(new { AccountUID = Me }));
        Assert.Equal(
            [(100, false), (101, true), (102, false), (103, false)],
            heroes.Select(hero => (hero.HeroType, hero.IsOpen)));
        var changes = AssetChangeData.assetChangeData;
        // A new account's heroes and skills must also be among the changes, with the keys that the
        // database gave them.
        Assert.Equal(heroes.Select(h => h.CharacterUID), changes.character.Select(h => h.CharacterUID));
        Assert.Equal(
            [(heroes[0].CharacterUID, 2), (heroes[1].CharacterUID, 3)],
            changes.characterSkill.Select(skill => (skill.CharacterUID, skill.SkillID)));
        Assert.Equal(2, tables.Errors.Count);       // two heroes without a first skill
    }

    [Fact]
    public void Nobody_reads_the_rows_of_others()
    {
        using var temp = new TempStore();
        foreach (long uid in new[] { Me, Friend }) temp.Store.UpdateAchieve(new() { AccountUID = uid });
        // Dapper keeps parameters added by name apart from those given as an object. The query
        // must notice both: if it missed one, the condition on the account would be lost and two
        // rows would come back.
        var added = new DynamicParameters();
        added.Add("AccountUID", Me);

        using var connection = temp.Store.GetConnection(0);
        foreach (var mine in new[] { added, Of(new { AccountUID = Me }) })
        {
            var row = Assert.Single(connection.SelectSPList<DB_Achieve>(DB_Achieve.SP_SelectAll, mine));
            Assert.Equal(Me, row.AccountUID);
        }
    }

    [Fact]
    public void Letters_are_read_taken_and_thrown_away()
    {
        using var temp = new TempStore();
        using var connection = temp.Store.GetConnection(0);
        var day = new DateTime(2026, 5, 20);
        for (int days = 1; days <= 3; days++)
        {
            var letter = new DB_AccountPost { AccountUID = Me, DeltionDate = day.AddDays(days) };
            connection.InsertSP(DB_AccountPost.SP_INSERT, letter);
        }

        // The letters run out on 21, 22 and 23 May. A reader names the last letter he has and gets
        // those after it; -1 gets them all.
        Assert.Equal([2, 3], After(1).Select(p => p.PostUID));
        foreach (long claimed in new[] { 1, 3 })
            temp.Store.DeleteAccountPost(new() { PostUID = claimed, PostState = 1 });
        // A letter goes only if it is claimed and its date is before the given one. Letter 1 is
        // both, letter 2 is unclaimed, and letter 3 runs out on the very day.
        temp.Store.DeleteAccountPostByDate(Me, day.AddDays(3));
        Assert.Equal([(2, 0), (3, 1)], After(-1).Select(p => (p.PostUID, (int)p.PostState)));

        // The first of these ended the day before the check and the second ends the day after, so
        // only number 2 is still sent.
        foreach (int days in new[] { -1, 1 })
            TableRows.Insert(connection, new DB_SystemPost { SendEndDate = day.AddDays(days) });
        var sent = connection.SelectSPList<DB_SystemPost>(DB_SystemPost.SP_SelectAll, Of(new { CheckDate = day }));
        Assert.Equal(2, Assert.Single(sent).SystemSendUID);

        List<DB_AccountPost> After(long post) => connection.SelectSPList<DB_AccountPost>(
            DB_AccountPost.SP_Select, Of(new { AccountUID = Me, BeforeLastPostUID = post }));
    }

    [Fact]
    public void Friends_know_each_other_as_they_are_now()
    {
        using var temp = new TempStore();
        using var connection = temp.Store.GetConnection(0);
        foreach (long uid in new[] { Me, Friend })
            TableRows.Insert(connection, new DB_Account { AccountUID = uid, NickName = $"Old{uid}" });
        var both = new { AccountUID = Me, FriendAccountUID = Friend, FriendRelation_Me = 0, FriendRelation_Friend = 1 };
        // One insert makes a row for either side. Doing it again must succeed as well without
        // adding a second pair, which Single shows further down.
        for (int i = 0; i < 2; i++)
            Assert.Equal(0, connection.InsertSP_WithParamResult(DB_Friend.SP_Insert, Of(both)));
        // The name changes after the friendship is made, so a name copied into the friend's row at
        // that time would be out of date here.
        temp.Store.UpdateAccount(new() { AccountUID = Friend, NickName = "New", AccountExp = 7 });

        var mine = FriendOf(Me);
        var his = FriendOf(Friend);
        Assert.Equal("New", mine.FriendNickName);
        Assert.Equal(7, mine.FriendAccountExp);
        Assert.Equal(DB_Friend.ERelationship.Parent, mine.FriendType);
        Assert.Equal("Old1001", his.FriendNickName);
        Assert.Equal(DB_Friend.ERelationship.Child, his.FriendType);

        DB_Friend FriendOf(long uid) =>
            Assert.Single(connection.SelectSPList<DB_Friend>(DB_Friend.SP_SelectAll, Of(new { AccountUID = uid })));
    }

    // ---- a database with procedures ----

    sealed class WithProcedures(IDatabase tables) : IDatabase, IProcedures
    {
        /// <summary>
        /// What the next procedures report: 0 is success, anything else makes the calling method
        /// return false.
        /// </summary>
        public int Result;
        public List<string> Calls { get; } = [];

        public override bool spEnable => true;
        public override IProcedures procedures => this;
        public override System.Data.Common.DbConnection GetConnection(int timeOut) => tables.GetConnection(timeOut);

        public List<T> Run<T>(IDbConnection connection, string name, DynamicParameters param, out int result)
        {
            Calls.Add($"{name}({string.Join(' ', param.ParameterNames)})");
            // Plays the part of a database that hands out a key: the value must find its way from
            // the parameters into the row.
            if (name == "Insert") param.Add("Number", 77L);
            result = Result;
            return [];
        }
    }

    /// <summary>A row with a column of each kind.</summary>
    sealed class Pet
    {
        /// <summary>
        /// The attributes decide which procedure gets a column. Insert takes Owner, Kind and Name
        /// and has Number filled in; Update takes the key and Name, the one column free to change;
        /// Delete takes the key alone. Birthday and IsAwake are never passed.
        /// </summary>
        [Key] public long Number { get; set; }
        [ExplicitKey] public long Owner { get; set; }
        [DBImmutable] public string Kind { get; set; } = "";
        public string Name { get; set; } = "";
        [DBReadOnly] public DateTime Birthday { get; set; }
        [Computed] public bool IsAwake { get; set; }
    }

    /// <summary>A row whose key the program sets.</summary>
    sealed class Bowl
    {
        /// <summary>
        /// With no key from the database, Owner is passed to the merge like any other column and
        /// nothing is read back.
        /// </summary>
        [ExplicitKey] public long Owner { get; set; }
        public int Crumbs { get; set; }
    }

    [Fact]
    public void Procedures_get_their_columns_and_tell_their_success()
    {
        using var temp = new TempStore();
        var database = new WithProcedures(temp.Store);
        using var context = new ThreadContext { Store = database }.Enter();
        using var connection = database.GetConnection(0);
        var pet = new Pet();
        connection.InsertSP("Insert", pet);
        Assert.Equal(77, pet.Number);
        Assert.True(connection.UpdateSP(pet, "Update"));
        database.Result = 3;
        Assert.False(connection.MergeSP(new Bowl(), "Merge"));
        Assert.False(connection.DeleteSP("Delete", pet));
        Assert.Equal(
        [
            "Insert(Owner Kind Name Number)", "Update(Number Name)", "Merge(Owner Crumbs)", "Delete(Number)",
        ], database.Calls);
    }

    [Fact]
    public void An_action_log_stores_each_change_once()
    {
        using var temp = new TempStore();
        var database = new WithProcedures(temp.Store);
        using var context = new ThreadContext { Store = database }.Enter();
        // Two rounds within one action, each saved twice. The second save of a round finds nothing
        // new. The action's own row is written in the first round only, and the later change is
        // added under it.
        foreach (long quests in new[] { 1, 2 })
        {
            database.UpdateCharacterSkill(new() { AccountUID = Me });
            database.ResetDailyQuest(Me, [new() { QuestID = quests }]);
            ServerActionLogData.ForceSave();
            ServerActionLogData.ForceSave();
        }

        const string skill = "AccountUID CharacterUID SkillID SkillLevel";
        string[] request = [$"P_GdCharacterSkill_MER_200101({skill})", "P_GdDailyQuest_UPD_Reset_200601(AccountUID)"];
        var action = "P_LdLogActionMaster_INS_200201(LogAction AccountUID AccountLevel AccountExp LogActionUID)";
        var change = $"P_LdCharacterSkillLog_INS_200101(LogActionUID {skill})";
        Assert.Equal([.. request, action, change, .. request, change], database.Calls);
        // Saving the log does not empty the gathered changes: the quests of both rounds are still
        // there.
        Assert.Equal([1, 2], AssetChangeData.assetChangeData.dailyQuest.Select(q => q.QuestID));
    }
}
