using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Data.BingoEventInfoManager;
using static Velmora.Screens.UIComponent_Bingo_Cell.LineCompleteBG;

/// <summary>A cell of the bingo board: a plate with a mission on it, or the gift that points at its line.</summary>
public sealed class UIComponent_Bingo_Cell : UiComponent
{
    /// <summary>The pointer behind a line's gift, for one edge of the board and one state.</summary>
    [ContentKind]
    public sealed class LineCompleteBG
    {
        public enum LineCompletePosition { eBottom, eRight, eBottomRight, eNone }

        /// <summary>This pointer is for a line whose gift can be claimed.</summary>
        [Authored] public bool IsComplete;

        [Authored] public LineCompletePosition ePos;
        [Authored] public Image BG = null!;
    }

    [Authored] public Button btnBody = null!;

    /// <summary>
    /// The object with all that is seen of the cell. That of a line
    /// stands <see cref="lineGap"/> units further from the plates.
    /// </summary>
    [Authored] public RectPlacement body = null!;

    /// <summary>Canvas units by which the gift of a line stands apart from the plates.</summary>
    [Authored] public float lineGap = 18;

    /// <summary>The picture of the plate, which lines don't have.</summary>
    [Authored] public Image mainBG = null!;

    /// <summary>What lies on the plate: the mission, then its gift, then crumbs.</summary>
    [Authored] public BingoMissionPicture mission = null!;
    [Authored] public SceneObject RewardEnable = null!, RewardComplete = null!;

    [Authored] public SceneObject Selected = null!;

    /// <summary>The rays behind whatever can be claimed.</summary>
    [Authored] public SceneObject rays = null!;

    /// <summary>The gift of a line.</summary>
    [Authored] public RewardSlot item = null!;
    [Authored] public List<LineCompleteBG> listLineCompleteBG = [];

    /// <summary>The effect of a mission's cell, and of a line's.</summary>
    [Authored] public SceneObject fxNormal = null!, fxLineComplete = null!;

    /// <summary>The animator that lets the cell hop, by its state "Hop".</summary>
    [Authored] public Animator motion = null!;

    /// <summary>Called to select a mission that can't be claimed yet.</summary>
    public Action<DB_EventBingoCell>? onClick;

    Action<DB_EventBingoCell>? onRewardReq;
    bool showsChange;

    public DB_EventBingoCell data { get; private set; } = new();

    public bool IsClaimable => Account.account.achieveData.IsBingoRewardEnable(data.CellX, data.CellY);

    public LineCompletePosition eLineCompletePos => (data.CellX == Edge, data.CellY == Edge) switch
    {
        (true, true) => LineCompletePosition.eBottomRight,
        (true, false) => LineCompletePosition.eRight,
        (false, true) => LineCompletePosition.eBottom,
        _ => LineCompletePosition.eNone,
    };

    /// <summary>The row and the column in which the lines' gifts lie.</summary>
    static int Edge => GameInfoManager.Instance.bingo.currentSetting.BOARD_SIZE + 1;

    static TotalGameData Account => GameDataManager.Instance.data;

    /// <summary>Whether another cell belongs to this line, as its own does. A mission's cell has no line.</summary>
    public bool HasOnItsLine(DB_EventBingoCell cell) => eLineCompletePos switch
    {
        LineCompletePosition.eBottom => cell.CellX == data.CellX,
        LineCompletePosition.eRight => cell.CellY == data.CellY,
        LineCompletePosition.eBottomRight => cell.CellX == cell.CellY,
        _ => false,
    };

    /// <param name="sel">The board's selected cell.</param>
    public void SetData(DB_EventBingoCell data, DB_EventBingoCell? sel, Action<DB_EventBingoCell> onRewardReq)
    {
        this.data = data;
        this.onRewardReq = onRewardReq;
        Selected.Active = data == sel;
        _UpdateUIs();
    }

    /// <summary>Has the board redrawn when the cell's change of mission ends: time alone changes no flag.</summary>
    protected override void OnFrame()
    {
        if (showsChange && data.eMissionType != EBingoMissionType.Changing) Account.dfEventBingoDataChange.Dirty();
    }

    void _UpdateUIs()
    {
        bool isMission = !data.IsLine(), isClaimable = IsClaimable, isTaken = data.IsTaken();
        showsChange = data.eMissionType == EBingoMissionType.Changing;
        btnBody.Interactable = isClaimable || (isMission && !isTaken);
        rays.Active = isClaimable;
        mainBG.Object.Active = isMission;
        RewardComplete.Active = isMission && isTaken;
        RewardEnable.Active = isMission && isClaimable;
        mission.Object.Active = isMission && !isTaken && !isClaimable;
        mission.Show(data);
        _UpdateLineCompleteUI(isClaimable, isTaken);
    }

    void _UpdateLineCompleteUI(bool isEnableReward, bool isCompleteReward)
    {
        body.AnchoredPosition = new(data.CellX == Edge ? lineGap : 0, data.CellY == Edge ? -lineGap : 0);
        foreach (var look in listLineCompleteBG)
            look.BG.Object.Active = look.ePos == eLineCompletePos && look.IsComplete == isEnableReward;
        item.slot.ShowReward(data.IsLine() ? RewardPreview.First(data.RewardKey()) : null);
        item.Show(isEnableReward, isCompleteReward, OnClick);
    }

    [Bindable]
    public void OnClick()
    {
        if (IsClaimable) onRewardReq?.Invoke(data);
        else if (!data.IsLine() && !data.IsTaken()) onClick?.Invoke(data);
    }

    public void PlayFX()
    {
        (data.IsLine() ? fxLineComplete : fxNormal).Reactivate();
        motion.Play("Hop");
    }
}
