namespace Velmora.Engine;

/// <summary>All enabled colliders, by layer.</summary>
static class Colliders
{
    static readonly LayerColliders[] layers = [.. Enumerable.Range(0, 32).Select(_ => new LayerColliders())];
    static int visits;

    public static void Enter(Collider c, int layer)
    {
        c.Visit = ++visits;
        layers[layer].Add(c);
    }

    public static void Leave(Collider c)
    {
        c.Visit = 0;
        layers[c.Object.Layer].Remove(c);
    }

    public static void Move(Collider c, int from, int to)
    {
        layers[from].Remove(c);
        layers[to].Add(c);
    }

    /// <summary>The colliders on one layer, with their bounds up to date.</summary>
    public static LayerColliders On(int layer)
    {
        layers[layer].Refresh();
        return layers[layer];
    }
}

/// <summary>
/// The colliders of one layer. Their bounds have an array of their own, since queries read little else.
/// </summary>
sealed class LayerColliders
{
    /// <summary>The room in the list of a layer from the start, so that it does not grow in a fight.</summary>
    public const int UsualCount = 128;

    Collider[] colliders = new Collider[UsualCount];
    Bounds[] bounds = new Bounds[UsualCount];
    int count;
    long seen;

    public ReadOnlySpan<Collider> All => new(colliders, 0, count);
    public ReadOnlySpan<Bounds> Bounds => new(bounds, 0, count);

    public void Add(Collider c)
    {
        if (count == colliders.Length)
        {
            Array.Resize(ref colliders, 2 * count);
            Array.Resize(ref bounds, 2 * count);
        }
        c.Slot = count;
        colliders[count++] = c;
        seen = 0;
    }

    public void Remove(Collider c)
    {
        var last = colliders[--count];
        colliders[c.Slot] = last;
        bounds[c.Slot] = bounds[count];
        last.Slot = c.Slot;
        colliders[count] = null!;
    }

    /// <summary>Updates the bounds, unless nothing in the world has moved.</summary>
    public void Refresh()
    {
        if (seen == Placement.AllChanges) return;
        seen = Placement.AllChanges;
        for (int i = 0; i < count; i++) bounds[i] = colliders[i].Bounds;
    }
}
