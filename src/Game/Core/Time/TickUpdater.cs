namespace Velmora.Core;

/// <summary>
/// Calls handlers again and again by the server-adjusted clock, also while the game is paused or slowed.
/// </summary>
public sealed class TickUpdater : MonoSingleton<TickUpdater>
{
    /// <summary>A count that never runs out.</summary>
    public const int Unlimited = int.MaxValue;

    readonly List<TickData> lstDatas = [];
    readonly List<TickData> due = [];

    public delegate void TickHandler();

    /// <summary>Registers a handler. It can be called from any thread.</summary>
    /// <param name="immediateCall">The first call comes in the next frame. If not, after one interval.</param>
    public void Register(float intervalSec, TickHandler handler, bool immediateCall, int count)
    {
        var data = new TickData(intervalSec, handler, count, immediateCall ? DateTime.MinValue : LocalDateTime.UtcNow);
        lock (lstDatas) lstDatas.Add(data);
    }

    protected override void OnFrame() => UpdateTime();

    public void UpdateTime()
    {
        // Handlers run outside the lock, so one may register another; an exception in one does not stop the rest.
        lock (lstDatas)
            foreach (var data in lstDatas) if (data.CheckTime()) due.Add(data);
        foreach (var data in due)
            try { data.Call(); } catch (Exception e) { Debug.LogException(e, this); }
        due.Clear();
    }

    sealed class TickData(float intervalSec, TickHandler handler, int count, DateTime lastTime)
    {
        int left = count;

        /// <summary>
        /// Whether the handler is due. The next interval starts at this
        /// check: late frames delay it, and missed calls are not made up.
        /// </summary>
        public bool CheckTime()
        {
            var now = LocalDateTime.UtcNow;
            if (lastTime != DateTime.MinValue && (now - lastTime).TotalSeconds <= intervalSec) return false;
            lastTime = now;
            return true;
        }

        public void Call()
        {
            if (left == Unlimited) { handler(); return; }
            if (left <= 0) return;
            left--;
            handler();
        }
    }
}
