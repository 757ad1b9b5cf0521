/*
 * Wraps each mode of a ReaderWriterLockSlim in a token: constructing the token enters the lock,
 * and disposing it exits the same mode.
 */
namespace Velmora.Core;

/// <summary>Reader and writer locks held by a using statement.</summary>
public static class ReaderWriterLockExt
{
    public static ReadLockToken Read(this ReaderWriterLockSlim rwLock) => new(rwLock);
    /// <summary>
    /// One thread at a time can hold this mode, beside plain readers, and it may call Write on the
    /// same lock without releasing first.
    /// </summary>
    public static UpgradableReadLockToken UpgradableRead(this ReaderWriterLockSlim rwLock) => new(rwLock);
    public static WriteLockToken Write(this ReaderWriterLockSlim rwLock) => new(rwLock);

    public sealed class ReadLockToken : IDisposable
    {
        readonly ReaderWriterLockSlim m_kRWLock;
        /// <summary>
        /// Blocks until granted. The lock belongs to the thread, so dispose on the same thread,
        /// with no await in between.
        /// </summary>
        internal ReadLockToken(ReaderWriterLockSlim rwLock) => (m_kRWLock = rwLock).EnterReadLock();
        public void Dispose() => m_kRWLock.ExitReadLock();
    }

    public sealed class UpgradableReadLockToken : IDisposable
    {
        readonly ReaderWriterLockSlim m_kRWLock;
        internal UpgradableReadLockToken(ReaderWriterLockSlim rwLock) =>
            (m_kRWLock = rwLock).EnterUpgradeableReadLock();
        public void Dispose() => m_kRWLock.ExitUpgradeableReadLock();
    }

    public sealed class WriteLockToken : IDisposable
    {
        readonly ReaderWriterLockSlim m_kRWLock;
        internal WriteLockToken(ReaderWriterLockSlim rwLock) => (m_kRWLock = rwLock).EnterWriteLock();
        public void Dispose() => m_kRWLock.ExitWriteLock();
    }
}
