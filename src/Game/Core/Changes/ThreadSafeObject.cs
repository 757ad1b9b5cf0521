namespace Velmora.Core;

/// <summary>
/// Publishes whole values from one writer to any number of readers without a lock. A published value is never edited:
/// the writer builds a new one. Slots are reused only many changes later, so a slow reader still finds a full one.
/// </summary>
public sealed class ThreadSafeObject<T> where T : class, new()
{
    readonly int MAX_ARRAY_COUNT;
    readonly T[] m_array;
    int m_index, m_nextindex;

    public ThreadSafeObject(int iMaxCount)
    {
        MAX_ARRAY_COUNT = Math.Max(2, iMaxCount);
        m_array = new T[MAX_ARRAY_COUNT];
        m_array[0] = new T();
    }

    public T Current => m_array[Slot(Volatile.Read(ref m_index))];

    /// <summary>Grows with every published value.</summary>
    public int ChangeNo => Volatile.Read(ref m_index);

    /// <returns>The value that was current before.</returns>
    public T Change(T newInfo)
    {
        int n = Interlocked.Increment(ref m_nextindex);
        m_array[Slot(n)] = newInfo;
        Interlocked.Exchange(ref m_index, n);
        return m_array[Slot(n - 1)];
    }

    int Slot(int n) => n % MAX_ARRAY_COUNT;
}
