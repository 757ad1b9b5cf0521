namespace Velmora.Core;

/// <summary>Counts the changes of a piece of data. Screens look with a <see cref="ZDataFlagChecker"/> and redraw; nobody has to be called.</summary>
public sealed class ZDataFlag
{
    int iFlag;

    public void Dirty() => iFlag++;
    public int Flag() => iFlag;
}

/// <summary>What one view has seen of a <see cref="ZDataFlag"/>. Made with −1 it reports a change at its first look.</summary>
public sealed class ZDataFlagChecker(int seen)
{
    int iFlag = seen;
    ZDataFlag? watched;

    /// <summary>Whether there was a change since the last look; this look counts as seen. Other data in the place of the old is a change too.</summary>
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

    /// <summary>Whether there was a change, without taking note of it.</summary>
    public bool Check_NoChange(ZDataFlag flag) => iFlag != flag.Flag();

    /// <summary>−1 forces a redraw at the next look; the current count marks the view up to date.</summary>
    public void ForceChange(int seen) => iFlag = seen;
}
