using Velmora.Account;

namespace Velmora.Ui;

/// <summary>A guide, and when it may begin.</summary>
/// <param name="ID">Its bit in the account's guide flags.</param>
/// <param name="PrevID">The guide that must be completed before; −1 = none.</param>
/// <param name="accLevel">The account level at which players may expect it.</param>
/// <param name="ignoreEnableCheck">It may begin although another guide has been completed in this visit.</param>
public sealed record GuideActiveDataBase(
    int ID, string guideGroupName, int PrevID = -1, int accLevel = 0, bool ignoreEnableCheck = false)
{
    /// <summary>A further condition. Guides that have one never begin during a run.</summary>
    public Func<GuideActiveDataBase, bool>? When { get; init; }

    /// <summary>The player has already done what it teaches: the guide is completed without being shown.</summary>
    public Func<bool>? IsKnown { get; init; }

    /// <summary>The player is far enough for it.</summary>
    public bool IsEarned => When?.Invoke(this) != false;

    public bool CheckCondition()
    {
        var data = GameDataManager.Instance.data;
        if (PrevID != -1 && !data.account.serverData.IsGuideComplete(PrevID)) return false;
        return (When is null || !data.playData.IsValid()) && IsEarned;
    }
}
