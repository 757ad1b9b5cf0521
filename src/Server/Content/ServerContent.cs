using System.Text.Json;

namespace Velmora.Server;

/// <summary>The contents of server.json: start items, letters, rank game rules and rivals.</summary>
public sealed class ServerContent
{
    public sealed class RankGameRules
    {
        /// <summary>Points that a win brings and a loss takes.</summary>
        public int win, loss;

        /// <summary>The scores of the last and the best rival at the end of a month.</summary>
        public int lastRival, bestRival;

        /// <summary>
        /// Exponent of the rivals' scores: 1 = evenly spaced; above 1 the best pull away from the rest.
        /// </summary>
        public double curve = 1;

        /// <summary>The share of their month's gain that rivals start the month with, 0 to 1.</summary>
        public double shareAtStart;
    }

    public sealed class Gift
    {
        public long ItemID, ItemCount;
        public EItemGrade ItemGrade;
    }

    public sealed class Letter
    {
        // One text for each language. {0} in the message is the invite code of the rival that the letter names.
        public Dictionary<string, string> PostSubject = [], PostMessage = [];
        public int codeOfRival;

        public long ItemID, ItemCount, ItemLevel = 1, ItemGrade;

        // Only for letters to everybody: their id, when they are sent, and when they are deleted.
        public long SystemSendUID;
        public DateTime SendStartDate, SendEndDate, DeltionDate;
    }

    /// <summary>A simulated player on the leaderboard.</summary>
    public sealed class Rival
    {
        public int id;
        public string nickName = "";
        public string country = "";
        public long exp;
    }

    /// <summary>Its month is the first season of the battle pass.</summary>
    public DateTime battlePassStartTime;

    public RankGameRules rankGame = new();

    /// <summary>How many abilities a hero starts an endless battle with.</summary>
    public int endlessAbilities;

    public List<Gift> startItems = [];

    /// <summary>Letters to new players, and how many days they may wait to be opened.</summary>
    public List<Letter> welcomePosts = [];
    public int welcomeDays = 365;

    /// <summary>The words sent with each reward that was left unclaimed, and how many days it waits.</summary>
    public Letter unclaimedPost = new();
    public int unclaimedDays = 30;

    /// <summary>Letters to everybody.</summary>
    public List<Letter> systemPosts = [];

    public List<Rival> rivals = [];

    static readonly JsonSerializerOptions strict = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    /// <exception cref="JsonException">Names the place of the mistake.</exception>
    public static ServerContent Read(string text) => JsonSerializer.Deserialize<ServerContent>(text, strict) ?? new();
}
