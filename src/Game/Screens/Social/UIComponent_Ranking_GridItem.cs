using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One place of a leaderboard: a cell of the list, or the player's own row below it.</summary>
public sealed class UIComponent_Ranking_GridItem : ZUIReuseScroll_Cell
{
    const float OwnPlateWidth = 146;

    /// <summary>The marks of one of the first places.</summary>
    [ContentKind]
    public sealed class Medal
    {
        [Authored] public Sprite rosette = null!;

        /// <summary>The colour that tints the row.</summary>
        [Authored] public Colour colour;
    }

    [Authored] public Text NickName = null!, RP = null!;
    [Authored] public Image flag = null!;

    /// <summary>The flag of players whose country is unknown or has no picture.</summary>
    [Authored] public Sprite plainFlag = null!;

    /// <summary>The rank in ink on the card, and in white on a rosette or the plate. One of them is shown.</summary>
    [Authored] public Text rankText = null!, rankOnBadge = null!;

    /// <summary>The plate behind the player's own rank.</summary>
    [Authored] public Image rankBG = null!;

    /// <summary>The marks of the first places, beginning with the very first.</summary>
    [Authored] public List<Medal> medals = [];
    [Authored] public Image rosette = null!, medalTint = null!;

    RankData? data;
    RankTableType tableType;

    static DB_Account Me => GameDataManager.Instance.data.account.dbAccount;

    public void OnCreate(RankTableType tableType) => this.tableType = tableType;

    protected override void OnFill(object data) => SetData(tableType, data as RankData);

    public void SetData(RankTableType tableType, RankData? data)
    {
        this.tableType = tableType;
        this.data = data;
        Draw();
    }

    /// <summary>Widens the plate for the player's own row, whose rank may have many digits.</summary>
    public void Mine() => rankBG.Placement.SetSize(Axis.Horizontal, OwnPlateWidth);

    void Draw()
    {
        var player = data?.accountData;
        bool isMe = player?.accountUID == Me.AccountUID;
        DrawRank(data?.rank ?? 0, isMe);

        // The board's copy of the own name may be older than the account's.
        string? name = isMe ? Me.GetDisplayName() : player?.GetDisplayName();
        NickName.SetKeyArgs(name is null ? new("Ranking_Nobody") : LocalizedKeyArgs.FromString(name));
        RP.SetKeyArgs(data is null ? new("Ranking_NoScore") : LocalizedKeyArgs.FromString(ScoreText(data.score)));

        flag.SetVisible(player is not null);
        flag.Sprite = FlagOf(player?.country) ?? plainFlag;
    }

    void DrawRank(long rank, bool isMe)
    {
        var medal = rank >= 1 && rank <= medals.Count ? medals[(int)rank - 1] : null;
        rosette.SetVisible(medal is not null);
        medalTint.SetVisible(medal is not null);
        if (medal is not null)
        {
            rosette.Sprite = medal.rosette;
            medalTint.Colour = medal.colour;
        }
        rankBG.SetVisible(isMe);

        bool hasBadge = medal is not null || isMe;
        rankText.Content = rankOnBadge.Content = rank > 0 ? rank.ToString("N0") : "-";
        rankText.SetVisible(!hasBadge);
        rankOnBadge.SetVisible(hasBadge);
    }

    /// <summary>A score as players read it. A hero's tells his furthest stage.</summary>
    string ScoreText(double score)
    {
        if (tableType >= RankTableType.RankGame) return score.ToString("N0");
        var (chapter, stage) = FurthestStage.FromScore((int)score);
        return $"{chapter.Label}- {stage}";
    }

    /// <summary>
    /// The flag of a country; none for one without a picture. The code comes from outside and becomes part of a path.
    /// </summary>
    static Sprite? FlagOf(string? country)
    {
        if (country is not { Length: 2 } || !country.All(char.IsAsciiLetter)) return null;
        // The resource manager is not asked, since a missing picture is an error to it.
        return Assets.Load<Sprite>("flagicon/" + country.ToLowerInvariant());
    }
}
