namespace Velmora.Account;

/// <summary>What it takes to get an offer of the shop right now.</summary>
public enum OfferState
{
    /// <summary>Its limit is used up, or only a ticket pays for it and none is held.</summary>
    SoldOut,

    /// <summary>A ticket that is held pays for it.</summary>
    Free,

    /// <summary>A ticket that is held pays for it, after a short break.</summary>
    Break,

    /// <summary>It costs its price, which the account can pay.</summary>
    Price,

    /// <summary>It costs more than the account holds.</summary>
    Short,
}
