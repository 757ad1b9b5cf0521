/*
 * Defines the messages for shop purchases, timed rewards, letters and one-time popups. Requests
 * built on WaitingREQ show the spinner until their answer arrives. The postbox update derives from
 * BaseREQ directly, so it runs without a spinner. The two popup notices end in _NOT, for which
 * PacketTypes.AnswerTo gives null.
 */
namespace PacketDef;

public sealed class SHOP_BUYITEM_REQ : WaitingREQ<SHOP_BUYITEM_ACK>
{
    public long shopInfoID;

    /// <summary>The offer's ticket pays, not its price.</summary>
    public bool ticket;

    public AdsLogDatas? adsLogData;
}

public sealed class SHOP_BUYITEM_ACK : ChangeACK;

// ---- timed rewards ----

public sealed class TIME_REWARD_REQ : WaitingREQ<TIME_REWARD_ACK>
{
    public bool ads;
    public AdsLogDatas? adsLogData;
}

public sealed class TIME_REWARD_ACK : ChangeACK;

/// <summary>Starts a box's timer.</summary>
public sealed class TIME_REWARD_BOX_OPEN_REQ : WaitingREQ<TIME_REWARD_BOX_OPEN_ACK>
{
    public long uid;
}

public sealed class TIME_REWARD_BOX_OPEN_ACK : ChangeACK
{
    public long uid;
}

/// <summary>Claims a box's reward.</summary>
public sealed class TIME_REWARD_BOX_REWARD_REQ : WaitingREQ<TIME_REWARD_BOX_REWARD_ACK>
{
    public bool openByCash;
    public long uid;
    public bool openByAds;
    public AdsLogDatas? adsLogData;
}

public sealed class TIME_REWARD_BOX_REWARD_ACK : ChangeACK
{
    /// <summary>
    /// Named boxUID here but uid in the request; both names are wire format, so neither can be
    /// changed to match.
    /// </summary>
    public long boxUID;
}

// ---- letters ----

public sealed class POSTBOX_UPDATE_REQ : BaseREQ, IRepeatable;

public sealed class POSTBOX_UPDATE_ACK : ChangeACK;

public sealed class POSTBOX_CLAIM_REQ : WaitingREQ<POSTBOX_CLAIM_ACK>
{
    public long uidPost = -1;
}

public sealed class POSTBOX_CLAIM_ACK : ChangeACK;

// ---- one-time popups ----

public sealed class SHOW_REVIEW_POPUP_NOT : BaseREQ;

public sealed class SHOW_PACKAGE_RECOMMEND_NOT : BaseREQ;
