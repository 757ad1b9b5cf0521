using System.Text.Json;

namespace Velmora.Server;

/// <summary>What designers write for the server alone: what it gives by itself, and who plays beside the player.</summary>
public sealed class ServerContent
{
    public sealed class RankGameRules
    {
        /// <summary>Points that a win brings and a loss takes.</summary>
        public int win, loss;

        /// <summary>Where the last and the best rival stand at the end of a month.</summary>
        public int lastRival, bestRival;

        /// <summary>1 = rivals stand at equal distances; above it the best of them run away from the rest.</summary>
        public double curve = 1;

        /// <summary>The part of their way that rivals have made when a month begins, 0 to 1.</summary>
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

        // Of letters to everybody: their number, and when they are sent and thrown away.
        public long SystemSendUID;
        public DateTime SendStartDate, SendEndDate, DeltionDate;
    }

    /// <summary>Somebody who does not exist, but has a name and a place among the ranks.</summary>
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

    /// <summary>Abilities that a hero brings into an endless battle.</summary>
    public int endlessAbilities;

    public List<Gift> startItems = [];

    /// <summary>Letters to new players, and how many days they may wait to be opened.</summary>
    public List<Letter> welcomePosts = [];
    public int welcomeDays = 365;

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
