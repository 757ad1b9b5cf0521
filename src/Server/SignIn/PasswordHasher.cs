using System.Security.Cryptography;

namespace Velmora.Server;

/// <summary>What is stored in place of a password.</summary>
public sealed record PasswordHash(byte[] Salt, int Rounds, byte[] Hash);

/// <summary>Makes and checks salted hashes of passwords. It is slow on purpose, so it has its own threads.</summary>
public sealed class PasswordHasher
{
    const int Rounds = 600_000, SaltSize = 16, HashSize = 32;

    /// <summary>How many hashes are made at once. More would take processor time from the connections.</summary>
    const int HashesAtOnce = 2;

    readonly SemaphoreSlim slots = new(HashesAtOnce);

    /// <param name="abort">Drops the work unless it has begun.</param>
    public async Task<PasswordHash> Hash(string password, CancellationToken abort = default)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return new(salt, Rounds, await Derive(password, salt, Rounds, abort));
    }

    /// <param name="stored">None matches no password, but takes the same time.</param>
    /// <param name="abort"><inheritdoc cref="Hash" path="/param[@name='abort']"/></param>
    public async Task<bool> Matches(string password, PasswordHash? stored, CancellationToken abort = default)
    {
        var hash = await Derive(password, stored?.Salt ?? new byte[SaltSize], stored?.Rounds ?? Rounds, abort);
        return stored is not null && CryptographicOperations.FixedTimeEquals(hash, stored.Hash);
    }

    async Task<byte[]> Derive(string password, byte[] salt, int rounds, CancellationToken abort)
    {
        await slots.WaitAsync(abort);
        // This does not run on the thread pool, which carries the connections and may have only two threads.
        try { return await Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning); }
        finally { slots.Release(); }

        byte[] Work() => Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, HashSize);
    }
}
