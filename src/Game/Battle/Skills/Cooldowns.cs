/*
 * Keeps one list entry for each record that is still cooling; the indexer starts, replaces or ends
 * a cooldown, and Advance counts them down.
 */
using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>Running cooldowns, each kept by the authored record that it belongs to.</summary>
sealed class Cooldowns<T> where T : class
{
    record struct Cooling(T skill, float remain);

    readonly List<Cooling> cooling = new(capacity: 4);

    public void MakeRoom(int count) => cooling.EnsureCapacity(count);

    /// <summary>Seconds until the skill is ready; 0 when it is.</summary>
    public float this[T skill]
    {
        get => IndexOf(skill) is >= 0 and var index ? cooling[index].remain : 0;
        set
        {
            // The old entry goes first, so no skill has two; 0 or less only ends the cooldown.
            if (IndexOf(skill) is >= 0 and var index) cooling.RemoveAt(index);
            if (value > 0) cooling.Add(new(skill, value));
        }
    }

    public void Advance(float seconds)
    {
        // Backwards, since RemoveAt shifts the later entries down; the span changes the struct in
        // the list, not a copy.
        for (int i = cooling.Count - 1; i >= 0; i--)
            if ((CollectionsMarshal.AsSpan(cooling)[i].remain -= seconds) <= 0) cooling.RemoveAt(i);
    }

    public void Clear() => cooling.Clear();

    int IndexOf(T skill)
    {
        for (int i = 0; i < cooling.Count; i++)
            if (ReferenceEquals(cooling[i].skill, skill)) return i;
        return -1;
    }
}
