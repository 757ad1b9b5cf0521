/*
 * Fills the friend window from the account's data, which it reads afresh at each use. OnCreated
 * binds the buttons, those of the code entry included, and sets the texts that stay; it ends with
 * UpdateUI, which redraws the list, its count and the way to the code entry. OnBefriended calls
 * UpdateUI again after an inviter has been registered.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The player's friends, and the own invite code to copy and share.</summary>
public sealed partial class UIPopup_Friend : UIPopup
{
    [Authored] public Button close = null!, btnCopy = null!, btnShare = null!, btnHelp = null!;
    [Authored] public Text text_nickName = null!, text_MyCode = null!, text_Count = null!;

    /// <summary>The colour that sets a code off from the words around it.</summary>
    [Authored] public Colour codeColour;

    [Authored] public VerticalGroup grid = null!;
    [Authored] public UIComponent_Friend rowTemplate = null!;
    [Authored] public SceneObject emptyNote = null!;
    [Authored] public Text textNoFriends = null!;

    /// <summary>Seconds between two rows that slide in.</summary>
    [Authored] public float rowDelay = 0.06f;

    static AccountData Account => GameDataManager.Instance.data.account;
    static string MyCode => REGISTER_NICKNAME_REQ.AccountUIDToHashKey(Account.friendData.inviteNumber);

    protected override void OnCreated()
    {
        close.Click.Listen(Close);
        btnCopy.Click.Listen(OnClickCopy);
        btnShare.Click.Listen(OnClickShare);
        btnHelp.Click.Listen(OnClickHelp);
        BindCodeEntry();

        text_nickName.SetKeyFormat("캐릭터레벨_이름", Account.GetLevel(), Account.dbAccount.NickName);
        // Players on other machines have servers of their own, which don't know this code.
        btnShare.SetVisible(!BuiltInServer.IsInUse);
        textNoFriends.SetKey(BuiltInServer.KeyHere("Friend_None"));
        text_MyCode.SetKeyFormat("UI_나의초대코드", MyCode.AppendColorTag(codeColour));
        UpdateUI();
    }

    void UpdateUI()
    {
        // Friends come before requests. The list holds plain objects because both kinds share one
        // row template, and Fill tells them apart by type.
        List<object> people = [.. Account.friendData.lstFriend, .. Account.friendData.lstRequest];
        var rows = grid.Rebuild(rowTemplate.Object, people, Fill);
        // Rows start one after another: at a rowDelay of 0.06 the third row, index 2, waits 0.12
        // seconds.
        foreach (var (index, row) in rows.Index()) row.Get<UIComponent_Friend>()!.slideIn.delay = index * rowDelay;

        // Requests count too: 3 friends and 2 requests show as 5.
        text_Count.SetKeyFormat("UI_친구숫자", people.Count, AccountFriendData.MAX_FRIEND_COUNT);
        emptyNote.Active = people.Count == 0;
        // Needed at each update, since naming an inviter can end the right to enter a code.
        ShowWayToCodeEntry();
    }

    static void Fill(SceneObject cell, object person)
    {
        var row = cell.Get<UIComponent_Friend>()!;
        if (person is DB_Friend friend) row.SetData(friend);
        else row.SetData((DB_FriendRequest)person);
    }

    /// <summary>
    /// Copies the bare code, without the colour tag that text_MyCode carries.
    /// </summary>
    void OnClickCopy() => Device.Clipboard.Text = MyCode;

    void OnClickShare() => AndroidShare.ShareInviteCode(Account.dbAccount.NickName, MyCode);

    void OnClickHelp()
    {
        var help = new LocalizedKeyArgs(BuiltInServer.KeyHere("UI_초대코드?"));
        // The neighbour's code is added only while the player may still name an inviter.
        MessageBoxes.Tell(Account.dbAccount.MayNameInviter() ? new([help, NeighbourHint]) : help);
    }
}
