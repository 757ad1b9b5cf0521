namespace Velmora.Data;

/// <summary>The result of an account's last run. Only the server reads it.</summary>
[Table("GdEndedRun")]
public sealed class DB_EndedRun
{
    public const int NoCard = -1;

    [ExplicitKey] public long AccountUID { get; set; }

    /// <summary>The run's start time, which identifies it.</summary>
    public long StartTicks { get; set; }

    /// <summary>The END_GAME_ACK that answered the report of the run's end.</summary>
    public string AnswerJSON { get; set; } = "";

    /// <summary>The <see cref="EWorld"/> whose boss card can still be picked.</summary>
    public int CardWorld { get; set; } = NoCard;

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdEndedRun` (
            `AccountUID` INTEGER PRIMARY KEY,
            `StartTicks` INTEGER NOT NULL,
            `AnswerJSON` TEXT NOT NULL,
            `CardWorld` INTEGER NOT NULL)
        """;
}
