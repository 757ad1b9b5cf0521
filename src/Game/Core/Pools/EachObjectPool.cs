namespace Velmora.Core;

public sealed partial class MonoObjectPool
{
    /// <summary>The idle copies of one template, taken last in, first out.</summary>
    sealed class EachObjectPool(
        PoolKey guid, SceneObject template, SceneObject? instanceTemplate, EPoolDeleteTime eDeleteTime)
    {
        public readonly PoolKey guid = guid;
        public readonly SceneObject template = template;

        /// <summary>A hidden master copy of an effect, prepared once.</summary>
        public readonly SceneObject? instanceTemplate = instanceTemplate;
        public readonly EPoolDeleteTime eDeleteTime = eDeleteTime;
        public readonly List<SceneObject> listPool = [];

        /// <summary>All copies made for this pool, idle or in use.</summary>
        public int iPoolSize;
        public double fLastUseTime;

        SceneObject spawnTemplate => instanceTemplate.OrNone() ?? template;

        public void Fill(int size, SceneObject holder)
        {
            while (listPool.Count < size) listPool.Add(spawnTemplate.CopyAsleep(holder));
            iPoolSize = listPool.Count;
            fLastUseTime = Clock.RealTime + ReadyFor;
        }

        /// <summary>Takes an idle copy, and drops those destroyed while idle; null when none is left.</summary>
        public SceneObject? TakeIdle()
        {
            fLastUseTime = Clock.RealTime;
            while (listPool.Count > 0)
            {
                var copy = listPool[^1];
                listPool.RemoveAt(listPool.Count - 1);
                if (copy && !copy.IsMarked) return copy;
            }
            return null;
        }

        public SceneObject MakeNew(SceneObject? parent)
        {
            listPool.EnsureCapacity(++iPoolSize);       // its return must not allocate
            return spawnTemplate.CopyAsleep(parent);
        }

        public void DestroyIdle()
        {
            iPoolSize -= listPool.Count;
            foreach (var copy in listPool) copy.Destroy();
            listPool.Clear();
        }
    }
}
