using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Asks once per account for a rating in the game's store.</summary>
public sealed class UIPopup_Review : UIPopup
{
    [Authored] public Button ok = null!, cancel = null!, skip = null!;

    /// <summary>
    /// The player has been asked since the game started. He is not asked
    /// again, even if the server has not stored the account's flag.
    /// </summary>
    static readonly PerRun<bool> showThisTime = new();

    static TotalGameData Data => GameDataManager.Instance.data;
    static string StorePage => ServiceSettings.Instance.storePage;

    /// <summary>Opens the prompt once the first chapter of the second world is won, if the game has a store.</summary>
    public static void ReviewTiming()
    {
        if (showThisTime.Value || Data.account.dbAccount.IsShowReview || StorePage == "") return;
        if (Data.HasCleared(new(EDifficulty.eNormal, EWorld.eWorld2, No: 1))) UISystem.Instance.Show("UIPopup_Review");
    }

    protected override void OnStarted()
    {
        showThisTime.Value = Data.account.dbAccount.IsShowReview = true;
        ok.Click.Listen(Rate);
        cancel.Click.Listen(Close);
        skip.Click.Listen(Close);
    }

    void Rate()
    {
        Close();
        Device.OpenAddress(StorePage);
    }

    /// <summary>Closes the prompt. Every answer counts, even Esc.</summary>
    public override void Close()
    {
        if (!nowClose) ClientSession.Instance.Send_SHOW_REVIEW_POPUP_NOT();
        base.Close();
    }
}
