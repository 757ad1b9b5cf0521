namespace Velmora.Account;

/// <summary>What it takes to get an offer of the shop right now.</summary>
public enum OfferState
{
    /// <summary>The offer's limit is used up, or only a ticket pays for it and the player has none.</summary>
    SoldOut,

    /// <summary>The player has a ticket that pays for the offer.</summary>
    Free,

    /// <summary>The player has a ticket that pays for the offer, after a short break.</summary>
    Break,

    /// <summary>The offer costs its price, which the player can pay.</summary>
    Price,

    /// <summary>The offer costs more than the player has.</summary>
    Short,
}
