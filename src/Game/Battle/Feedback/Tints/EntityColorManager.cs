using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>The tints that lie on one unit. The oldest one shows.</summary>
public sealed class EntityColorManager
{
    public const float Endless = float.PositiveInfinity;

    record struct ColorInstance(string key, Colour color, float lifeTime);

    readonly List<ColorInstance> actives = new(capacity: 4);
    bool dirty;
    Colour lastColor = Colour.White;

    /// <summary>Called with the colour to show, and true if that is only the default, since no tint is left.</summary>
    public event Action<Colour, bool>? onColorChange;

    /// <summary>Adds a tint. One with the same key is refreshed and keeps its place.</summary>
    public void AddColor(string key, Colour color, float lifeTime)
    {
        int index = IndexOf(key);
        if (index < 0) actives.Add(new(key, color, lifeTime));
        else actives[index] = new(key, color, lifeTime);
        dirty = true;
    }

    public void RemoveColor(string key)
    {
        if (IndexOf(key) is >= 0 and var index) RemoveAt(index);
    }

    public void OnBuffChange(BuffInstance buff, bool active)
    {
        if (buff.buffInfo.color.A == 0) return;
        if (active) AddColor(buff.guid, buff.buffInfo.color, Endless);
        else RemoveColor(buff.guid);
    }

    public void UpdateTime(float deltaTime)
    {
        for (int i = actives.Count - 1; i >= 0; i--)
            if ((CollectionsMarshal.AsSpan(actives)[i].lifeTime -= deltaTime) <= 0) RemoveAt(i);
        GetColor();
    }

    public Colour GetColor()
    {
        if (!dirty) return lastColor;
        dirty = false;
        lastColor = actives.Count > 0 ? actives[0].color : Colour.White;
        onColorChange?.Invoke(lastColor, actives.Count == 0);
        return lastColor;
    }

    int IndexOf(string key)
    {
        for (int i = 0; i < actives.Count; i++)
            if (actives[i].key == key) return i;
        return -1;
    }

    void RemoveAt(int index)
    {
        actives.RemoveAt(index);
        dirty = true;
    }
}
