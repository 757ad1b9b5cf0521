using System.Text.Json;

namespace Velmora.Server;

/// <summary>The contents of server.json: start items, letters, rank game rules and rivals.</summary>
public sealed class ServerContent
{
    public sealed class RankGameRules
    {
        /// <summary>The points that a win brings, and those that a loss takes.</summary>
        public int win, loss;

        /// <summary>The scores of the last and of the best rival at the end of a month.</summary>
        public int lastRival, bestRival;

        /// <summary>How the rivals' scores are spread: 1 = evenly; above 1 the best pull away from the rest.</summary>
        public double curve = 1;

        /// <summary>The part of their month's gain with which rivals start the month, from 0 to 1.</summary>
        public double shareAtStart;
    }

    public sealed class Gift
    {
        public long ItemID, ItemCount;
        public EItemGrade ItemGrade;
    }

    public sealed class Letter
    {
        // The letter has one text for each language. {0} in the message
        // is the invite code of the rival that the letter names.
        public Dictionary<string, string> PostSubject = [], PostMessage = [];
        public int codeOfRival;

        public long ItemID, ItemCount, ItemLevel = 1, ItemGrade;

        // These are only for letters to everybody: their id, when they are sent, and when they are deleted.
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

    /// <summary>The month in which the first season of the battle pass begins.</summary>
    public DateTime battlePassStartTime;

    public RankGameRules rankGame = new();

    /// <summary>The number of abilities with which a hero starts an endless battle.</summary>
    public int endlessAbilities;

    public List<Gift> startItems = [];

    /// <summary>The letters to new players, and how many days they may wait to be opened.</summary>
    public List<Letter> welcomePosts = [];
    public int welcomeDays = 365;

    /// <summary>The letter that comes with each reward that was left unclaimed, and how many days it waits.</summary>
    public Letter unclaimedPost = new();
    public int unclaimedDays = 30;

    /// <summary>The letters to everybody.</summary>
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
