using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A row of the friend list: a friend, or somebody who asks to become one.</summary>
public sealed class UIComponent_Friend : UiComponent
{
    /// <summary>The most whole days of absence that are told with a date; a longer one is told without.</summary>
    const int MostDaysWithDate = 6;

    [Authored] public Text text_NickName = null!, text_Status = null!, text_FriendType = null!;
    [Authored] public Button btnAccept = null!;

    /// <summary>
    /// The colours of the text that tells the relation: for the friend who
    /// invited the player, for those whom he invited, and for all others.
    /// </summary>
    [Authored] public Colour colorParent, colorChild, colorNormal;

    /// <summary>The doors, one for each relation, and one for a request.</summary>
    [Authored] public StateLooks door = null!;
    [Authored] public Tween slideIn = null!;

    enum Standing { Waiting }

    public DB_Friend? dbFriend { get; private set; }
    public DB_FriendRequest? dbFriendReq { get; private set; }

    protected override void OnCreated() => btnAccept.Click.Listen(OnClickAccept);

    public void SetData(DB_Friend friend)
    {
        dbFriend = friend;
        dbFriendReq = null;
        text_NickName.SetKeyFormat("캐릭터레벨_이름", friend.GetLevel(), friend.FriendNickName);
        text_Status.SetKeyArgs(LastSeen(friend.FriendLastLoginTime));

        var (key, colour) = LookOf(friend.FriendType);
        text_FriendType.SetKey(key);
        text_FriendType.Colour = colour;
        text_FriendType.SetVisible(true);
        btnAccept.SetVisible(false);
        door.Show(friend.FriendType);
    }

    public void SetData(DB_FriendRequest request)
    {
        dbFriend = null;
        dbFriendReq = request;
        text_NickName.SetKeyFormat("캐릭터레벨_이름", request.GetLevel(), request.RequestNickName);
        text_Status.SetKey("UI_친구승인대기");
        text_FriendType.SetVisible(false);
        btnAccept.SetVisible(true);
        door.Show(Standing.Waiting);
    }

    static LocalizedKeyArgs LastSeen(DateTime login) => (LocalDateTime.UtcNow - login).Days > MostDaysWithDate
        ? new("UI_일주일이상")
        : new("UI_마지막접속일", login.Year, login.Month, login.Day);

    (string Key, Colour Colour) LookOf(DB_Friend.ERelationship relation) => relation switch
    {
        DB_Friend.ERelationship.Parent => ("UI_나를초대한친구", colorParent),
        DB_Friend.ERelationship.Child => ("UI_내가초대한친구", colorChild),
        _ => ("UI_일반친구", colorNormal),
    };

    /// <summary>Does nothing: the server makes friends by invite code only, and has no message for this.</summary>
    void OnClickAccept() { }
}
