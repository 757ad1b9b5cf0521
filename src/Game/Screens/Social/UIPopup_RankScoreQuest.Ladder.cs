using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The ladder: its rows, and the marker that climbs it.
public sealed partial class UIPopup_RankScoreQuest
{
    /// <summary>The distance from the view, in its heights, from which on the marker is out of sight.</summary>
    const float FarAway = 1.5f;

    [Authored] public RankRewardRow normalRowTemplate = null!;
    [Authored] public RankGateRow rankUpRowTemplate = null!;

    /// <summary>The rows' parent, which fills the scroll view's content, and the blank stretch below them.</summary>
    [Authored] public RectPlacement rowsParent = null!, spacer = null!;

    [Authored] public ScrollView scrollRect = null!;
    [Authored] public RectPlacement arrow = null!, image_LeftGauge = null!;
    [Authored] public Text text_ArrowScore = null!;

    /// <summary>The buttons that lead back to the marker: for one that lies above, and one that lies below.</summary>
    [Authored] public Button btnToCurrentTop = null!, btnToCurrentBottom = null!;

    /// <summary>Seconds that the marker waits before it moves to new points, and that it takes to get there.</summary>
    [Authored] public float climbDelay = 0.6f, climbTime = 0.9f;

    /// <summary>The sound that loops while the marker climbs.</summary>
    [Authored] public AudioInstance? climbSound;

    /// <summary>
    /// The points before the last rank game. They outlive the window,
    /// so that the marker can show what the game has brought.
    /// </summary>
    static readonly PerRun<int?> pointsBeforeGame = new();

    readonly List<UIComponent_RankScoreQuest> listCompSlots = [];
    List<RankSeasonQuestInfo>? listQuestInfo;
    RankLadder ladder = new([], 0);

    /// <summary>The points at which the marker is or to which it moves; none until the ladder has been drawn.</summary>
    int? markedPoints;
    Routine? climb;
    OwnedSound climbAudio;

    /// <summary>
    /// Builds the ladder. Rows that stand already are kept, and with them the place to which the player has scrolled.
    /// </summary>
    void BuildLadder(List<RankSeasonQuestInfo> quests)
    {
        if (quests == listQuestInfo) return;
        listQuestInfo = quests;
        markedPoints = null;
        rowsParent.Object.DestoryAllChildren(recycle: false);
        listCompSlots.Clear();

        float depth = 0;
        int rewardsBelowGate = 0;
        foreach (var info in quests)
        {
            if (NewRow(info.UIType) is not { } row) continue;
            rewardsBelowGate = row is RankRewardRow ? rewardsBelowGate + 1 : 0;
            row.SetData(info, isLeft: rewardsBelowGate % 2 == 0);
            row.Placement.AnchoredPosition = new(0, -depth);
            depth += row.Placement.Size.Y;
            listCompSlots.Add(row);
        }
        ladder = new(listCompSlots.ConvertAll(row => (row.questInfo.RankScore, row.Placement.Size.Y)), spacer.Size.Y);
        scrollRect.content?.SetSize(Axis.Vertical, ladder.sumHeight);
    }

    UIComponent_RankScoreQuest? NewRow(RankSeasonQuestInfo.EUIType type)
    {
        UIComponent_RankScoreQuest? template = type switch
        {
            RankSeasonQuestInfo.EUIType.eNormal => normalRowTemplate,
            RankSeasonQuestInfo.EUIType.eRankUp => rankUpRowTemplate,
            _ => null,
        };
        var row = template?.Object.Copy(rowsParent.Object).Get<UIComponent_RankScoreQuest>();
        (row as RankRewardRow)?.onClaim = Claim;
        return row;
    }

    void ShowProgress()
    {
        int points = Data.GetRankGamePoint();
        foreach (var row in listCompSlots.OfType<RankRewardRow>()) row.ShowState();
        TellNewSeason(points);
        if (points == markedPoints) return;

        int from = markedPoints ?? pointsBeforeGame.Value ?? points;
        markedPoints = points;
        pointsBeforeGame.Value = null;
        PlaceMarker(from);
        RoutineUtil.StartRoutine(ref climb, this, Climb(from, points));
        ScrollToCurrent();
    }

    IEnumerator<Wait?> Climb(int from, int to)
    {
        if (from == to) yield break;
        float time = -climbDelay;
        for (; time < 0; time += Clock.UnscaledFrameTime) yield return null;
        if (to > from) climbAudio.Play(climbSound);
        try
        {
            for (; time < climbTime; time += Clock.UnscaledFrameTime)
            {
                PlaceMarker(from + (int)((to - from) * Ease.CubicOut.At(time / climbTime)));
                yield return null;
            }
            PlaceMarker(to);
        }
        // Also when the climb is cut short: by new points, or because the window closes.
        finally { climbAudio.Stop(); }
    }

    void PlaceMarker(int points)
    {
        text_Score.Content = text_ArrowScore.Content = points.ToString("N0");
        float position = ladder.PositionOf(points);
        image_LeftGauge.SetSize(Axis.Vertical, position);
        float highest = ladder.sumHeight - arrow.Size.Y;
        arrow.AnchoredPosition = arrow.AnchoredPosition with { Y = Math.Min(position, highest) };
        foreach (var row in listCompSlots) row.ShowPoints(points);
    }

    // ---- scrolling ----

    float MarkerScrollPos => ladder.ScrollTargetOf(markedPoints ?? 0);

    [Bindable] void ScrollToCurrent() => scrollRect.GlideTo(MarkerScrollPos);

    [Bindable]
    void OnScrollChanged(Vector2 position)
    {
        float viewsToMarker = (MarkerScrollPos - position.Y) * ladder.sumHeight / scrollRect.View.Size.Y;
        btnToCurrentTop.SetVisible(viewsToMarker > FarAway);
        btnToCurrentBottom.SetVisible(viewsToMarker < -FarAway);
    }
}
