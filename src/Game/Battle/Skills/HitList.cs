namespace Velmora.Battle;

/// <summary>
/// The units that an object has hit. Objects may share one; it returns to its pool with the last of them.
/// </summary>
public sealed class HitList() : List<Entity>(capacity: 64)
{
    int holders;

    internal static HitList Take() => Reusable<HitList>.Take().Share();

    internal HitList Share()
    {
        holders++;
        return this;
    }

    internal void Release()
    {
        if (--holders > 0) return;
        Clear();
        Reusable<HitList>.Return(this);
    }
}
