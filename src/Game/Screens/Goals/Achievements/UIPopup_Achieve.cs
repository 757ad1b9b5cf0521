using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The chains of achievements that are not finished, below a washing line with the medals of all.</summary>
public sealed class UIPopup_Achieve : UIPopup
{
    [Authored] public RowList grid = null!;

    /// <summary>The medals on the line. Chains beyond them have only their row.</summary>
    [Authored] public List<Medal> medals = [];

    /// <summary>The note that is shown when every chain is finished.</summary>
    [Authored] public SceneObject allDone = null!;

    /// <summary>The effect that is played at the medal of a step that was just claimed.</summary>
    [Authored] public SceneObject burst = null!;
    [Authored] public AudioInstance audioMedal = null!;

    readonly WindowRequest request = new();
    readonly ZDataFlagChecker dcAchieve = new(-1);

    /// <summary>The order of the rows, fixed at the opening so that no row moves under the finger.</summary>
    List<long> groupIDs = [];

    protected override void OnStarted()
    {
        groupIDs = [.. AchieveChain.GroupIDs().OrderByDescending(GetAchieveProgress)];
        dcAchieve.Check(GameDataManager.Instance.data.dfAchieveChange);
        _UpdateUI();
    }

    static float GetAchieveProgress(long groupID) => AchieveChain.Of(groupID).Progress;

    protected override void OnFrame()
    {
        // The medal changes after the reward's box has closed, so that the player sees it.
        if (!MessageBoxes.IsAnyOpen && dcAchieve.Check(GameDataManager.Instance.data.dfAchieveChange)) _UpdateUI();
    }

    void _UpdateUI()
    {
        var open = groupIDs.Select(AchieveChain.Of).Where(chain => chain.Step is not null).ToList();
        grid.SetRows(open.Count, (row, i) => row.Get<UIComponent_Achieve>()?.SetData(open[i], Claim));
        allDone.Active = open.Count == 0;

        var all = AchieveChain.GroupIDs();
        foreach (var (i, medal) in medals.Index())
        {
            medal.SetVisible(i < all.Count);
            if (i < all.Count) Hang(medal, AchieveChain.Of(all[i]));
        }
    }

    void Hang(Medal medal, AchieveChain chain)
    {
        if (medal.IsBehind(chain))
        {
            burst.Placement.Position = medal.icon.Placement.Position;
            burst.Active = true;
            AudioInstance.Play2D(audioMedal);
        }
        medal.Show(chain);
    }

    void Claim(AchieveInfo step)
    {
        // The request names only the chain: from a row that is out of date it would claim the step after.
        if (request.IsBusy || AchieveChain.Of(step.GroupID).Step != step) return;
        request.Send<ACHIEVE_REWARD_ACK>(
            (onAnswer, onFail) => ClientSession.Instance.Send_ACHIEVE_REWARD_REQ(step.GroupID, onAnswer, onFail),
            answer => Congratulate(step, answer.changes.listObtainedItem));
    }

    static void Congratulate(AchieveInfo step, List<DB_Item> rewards) =>
        Rewards.List(rewards, new LocalizedKeyArgs("UI_업적완료", step.Description).ToString());
}
