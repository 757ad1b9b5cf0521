namespace Velmora.Data;

/// <summary>
/// How many choices of an ability a run has won, and how many of them the player has made. Both numbers only grow, so
/// of two copies the larger one is the later: an answer that was under way meanwhile can't offer a card again.
/// </summary>
public sealed class ChoiceCount
{
    public int won, made;

    /// <summary>The choices that the player still has.</summary>
    public int Open => Math.Max(0, won - made);

    /// <summary>Counts a choice as made, if one was open.</summary>
    public void Make()
    {
        if (Open > 0) made++;
    }

    /// <summary>Drops the choices that are left.</summary>
    public void Forget() => made = won;

    public void CatchUpWith(ChoiceCount other)
    {
        won = Math.Max(won, other.won);
        made = Math.Max(made, other.made);
    }
}
