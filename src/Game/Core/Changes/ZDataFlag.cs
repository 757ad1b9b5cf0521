namespace Velmora.Core;

/// <summary>
/// A change counter. Screens poll it with a <see cref="ZDataFlagChecker"/> and redraw, so no events are needed.
/// </summary>
public sealed class ZDataFlag
{
    int iFlag;

    public void Dirty() => iFlag++;
    public int Flag() => iFlag;
}

/// <summary>
/// The last value of a <see cref="ZDataFlag"/> that a view has seen. Start it at −1 to redraw at the first check.
/// </summary>
public sealed class ZDataFlagChecker(int seen)
{
    int iFlag = seen;
    ZDataFlag? watched;

    /// <summary>Whether the flag changed since the last check, or is another flag. Marks it as seen.</summary>
    public bool Check(ZDataFlag flag)
    {
        bool isOther = watched is not null && watched != flag;
        watched = flag;
        return Check(flag.Flag()) || isOther;
    }

    public bool Check(int flag)
    {
        if (iFlag == flag) return false;
        iFlag = flag;
        return true;
    }

    /// <summary>Whether the flag changed, without marking it as seen.</summary>
    public bool Check_NoChange(ZDataFlag flag) => iFlag != flag.Flag();

    /// <summary>
    /// Sets the count that counts as seen. −1 makes the next check
    /// redraw; the current count marks the view as up to date.
    /// </summary>
    public void ForceChange(int seen) => iFlag = seen;
}
