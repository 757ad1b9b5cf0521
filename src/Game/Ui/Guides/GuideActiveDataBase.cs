using Velmora.Account;

namespace Velmora.Ui;

/// <summary>A guide, and when it may begin.</summary>
/// <param name="ID">The number of the guide's bit in the account's guide flags.</param>
/// <param name="PrevID">The guide that must be completed before; −1 = none.</param>
/// <param name="accLevel">The account level at which players may expect it.</param>
/// <param name="ignoreEnableCheck">It may begin although another guide has been completed in this visit.</param>
public sealed record GuideActiveDataBase(
    int ID, string guideGroupName, int PrevID = -1, int accLevel = 0, bool ignoreEnableCheck = false)
{
    /// <summary>A further condition for the guide. A guide with one never begins during a run.</summary>
    public Func<GuideActiveDataBase, bool>? When { get; init; }

    /// <summary>
    /// Whether the player has already done what the guide teaches. Then it is completed without being shown.
    /// </summary>
    public Func<bool>? IsKnown { get; init; }

    /// <summary>Whether the player is far enough for the guide.</summary>
    public bool IsEarned => When?.Invoke(this) != false;

    public bool CheckCondition()
    {
        var data = GameDataManager.Instance.data;
        if (PrevID != -1 && !data.account.serverData.IsGuideComplete(PrevID)) return false;
        return (When is null || !data.playData.IsValid()) && IsEarned;
    }
}
