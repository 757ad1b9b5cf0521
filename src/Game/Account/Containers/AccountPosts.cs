using System.Data;
using System.Text.Json.Serialization;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>The post box. A letter holds at most one item, and stays until it is claimed or expires.</summary>
public sealed class AccountPosts : AccountPart
{
    const int YearsAgo = -10;

    /// <summary>The letters that the player can see.</summary>
    public List<DB_AccountPost> accountPosts = [];

    /// <summary>All letters, also the claimed and expired ones, so that none is loaded or delivered twice.</summary>
    readonly List<DB_AccountPost> accountPostsAll = [];

    /// <summary>The id of the newest letter loaded.</summary>
    [JsonIgnore] public long BeforeLastPostUID { get; private set; } = -1;

    public AccountPosts() { }
    public AccountPosts(DB_Account account, IDatabase? database) : base(account.AccountUID, database) => RefreshPosts();

    public DB_AccountPost? FindAccountPost(long postUID) => accountPosts.Find(p => p.PostUID == postUID);
    public bool DeleteAccountPost(long postUID) => FindAccountPost(postUID) is { } post && accountPosts.Remove(post);

    /// <summary>Removes expired letters. True when there were any.</summary>
    public bool DeleteExpired() => accountPosts.RemoveAll(p => p.IsDeleted()) > 0;

    public void Merge(DB_AccountPost post)
    {
        if (post.IsDeleted()) DeleteAccountPost(post.PostUID);
        else if (FindAccountPost(post.PostUID) is null) accountPosts.Add(post);
    }

    // ---- with a store ----

    /// <summary>Loads the letters that are new since the last call, and delivers the system letters.</summary>
    /// <returns>The new letters, without the system letters just delivered.</returns>
    public List<DB_AccountPost> RefreshPosts()
    {
        if (database is null) return [];
        var unknown = Load<DB_AccountPost>(DB_AccountPost.SP_Select, ("BeforeLastPostUID", BeforeLastPostUID));
        unknown.RemoveAll(p => accountPostsAll.Exists(known => known.PostUID == p.PostUID));
        accountPostsAll.AddRange(unknown);
        BeforeLastPostUID = unknown.Select(p => p.PostUID).Append(BeforeLastPostUID).Max();

        if (unknown.Exists(p => p.IsDeleted())) database.DeleteAccountPostByDate(accountUID, LocalDateTime.UtcNow);
        var open = unknown.FindAll(p => !p.IsDeleted() && p.PostState == 0);
        accountPosts.AddRange(open);
        DeliverSystemPosts(database);
        return open;
    }

    void DeliverSystemPosts(IDatabase store)
    {
        var now = LocalDateTime.UtcNow;
        foreach (var letter in SystemPostManager.Instance.systemPosts.Current)
        {
            if (now < letter.SendStartDate || now > letter.SendEndDate || now > letter.DeltionDate) continue;
            if (accountPostsAll.Exists(p => p.SystemSendUID == letter.SystemSendUID)) continue;
            var post = new DB_AccountPost
            {
                AccountUID = accountUID, SystemSendUID = letter.SystemSendUID, RegDate = now,
                DeltionDate = letter.DeltionDate,
                PostSubject = letter.PostSubject, PostMessage = letter.PostMessage,
                ItemID = letter.ItemID, ItemCount = letter.ItemCount, ItemLevel = letter.ItemLevel,
                ItemGrade = letter.ItemGrade, ItemGradeAbility = letter.ItemGradeAbility,
            };
            using (var connection = store.GetConnection(0)) connection.InsertSP(DB_AccountPost.SP_INSERT, post);
            accountPosts.Add(post);
            accountPostsAll.Add(post);
        }
    }

    /// <summary>Sends one letter for each item. Letters to this account appear at the next refresh.</summary>
    /// <param name="target">The account that gets the letters; 0 = this one.</param>
    public void Send(string subject, string message, List<DB_Item> items, int days, long target = 0)
    {
        if (database is null) return;
        var now = LocalDateTime.UtcNow;
        using var connection = database.GetConnection(0);
        foreach (var item in items)
            connection.InsertSP(DB_AccountPost.SP_INSERT, new DB_AccountPost
            {
                AccountUID = target == 0 ? accountUID : target, RegDate = now, DeltionDate = now.AddDays(days),
                PostSubject = subject, PostMessage = message,
                ItemID = item.ItemID, ItemCount = item.ItemCount, ItemLevel = item.ItemLevel,
                ItemGrade = (long)item.ItemGrade, ItemGradeAbility = item.ItemGradeAbility,
            });
    }

    /// <summary>Marks a letter as claimed. False when it is gone already; its item must then not be given.</summary>
    public bool ChangeToClaimed(DB_AccountPost post)
    {
        if (database is null || post.IsDeleted() || !DeleteAccountPost(post.PostUID)) return false;
        post.PostState = 1;
        database.DeleteAccountPost(post);
        ServerActionLogData.NewDataLog<LdPostDelLog>().CopyFromDatabase(post);
        // A deletion date in the past makes the client remove the letter.
        post.DeltionDate = LocalDateTime.UtcNow.AddYears(YearsAgo);
        AssetChangeData.assetChangeData.accountPost.Add(post);
        return true;
    }
}
