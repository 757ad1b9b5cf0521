using System.Text.Json;
using Velmora.Data;
using Velmora.Server;

namespace Velmora.DevTools;

/// <summary>The host's accounts, in one file of its data folder. They have nothing to do with the game's own.</summary>
public sealed class PrototypeAccounts
{
    public const string FileName = "PrototypeAccounts.json";
    const int LongestID = 32;

    public sealed class Entry
    {
        public required PasswordHash password;
        public DB_Account account = new();
        public List<DB_Character> characters = [];
    }

    readonly string file;

    /// <summary>
    /// The accounts by id. Case is ignored as in <see cref="tries"/>,
    /// or a login as "BOB" would clear the tries at "bob".
    /// </summary>
    readonly Dictionary<string, Entry> byID = new(StringComparer.OrdinalIgnoreCase);

    readonly PasswordHasher hasher = new();
    readonly SignInTries tries = new(() => DateTime.UtcNow);

    /// <exception cref="IOException">The file can't be read. It is left as it is.</exception>
    public PrototypeAccounts(string folder)
    {
        file = Path.Combine(folder, FileName);
        foreach (var (id, entry) in ReadFile() ?? [])
            if (!IsWhole(entry) || !byID.TryAdd(id, entry)) throw new IOException($"{FileName} is damaged at \"{id}\"");
    }

    Dictionary<string, Entry>? ReadFile()
    {
        try { return File.Exists(file) ? Json.Read<Dictionary<string, Entry>>(SafeFile.Read(file)) : null; }
        catch (JsonException e) { throw new IOException($"{FileName} is damaged in line {e.LineNumber + 1}", e); }
    }

    static bool IsWhole(Entry? entry) =>
        entry is { password: { Salt: not null, Rounds: > 0, Hash: not null }, account: not null, characters: not null };

    /// <summary>Logs in. A new id is registered; a known one needs its password.</summary>
    /// <param name="then">Gets the account, or none when the login is refused.</param>
    public IEnumerator<Wait?> Login(string id, string password, Action<Entry?> then)
    {
        if (id.Length is 0 or > LongestID || password == "" || !tries.Take(id))
        {
            then(null);
            yield break;
        }
        if (byID.TryGetValue(id, out var known))
        {
            var matches = hasher.Matches(password, known.password);
            while (!matches.IsCompleted) yield return null;
            if (matches.Result) tries.Reset(id);
            then(matches.Result ? known : null);
        }
        else
        {
            var hash = hasher.Hash(password);
            while (!hash.IsCompleted) yield return null;
            tries.Reset(id);
            then(Register(id, hash.Result));
        }
    }

    /// <summary>
    /// Makes an account. None when another client has taken the id meanwhile, or the file can't be written.
    /// </summary>
    Entry? Register(string id, PasswordHash password)
    {
        long highest = byID.Values.Max(known => (long?)known.account.AccountUID) ?? 0;
        var entry = new Entry { password = password, account = { AccountUID = highest + 1 } };
        return byID.TryAdd(id, entry) && Save(undo: () => byID.Remove(id)) ? entry : null;
    }

    /// <summary>
    /// Names the account's character. True too when it has one already: a second window may have made it meanwhile.
    /// </summary>
    public bool CreateCharacter(Entry entry, string nickName)
    {
        if (entry.characters.Count > 0) return true;
        nickName = nickName.Trim();
        if (nickName == "" || nickName.Length > DB_Account.MAX_NICKNAME_LENGTH) return false;
        if (nickName.Any(char.IsControl)) return false;

        long uid = entry.account.AccountUID;
        entry.account.NickName = nickName;
        entry.characters = [new() { CharacterUID = uid, AccountUID = uid, HeroType = (int)EHeroType.eOluma }];
        return Save(undo: () =>
        {
            entry.account.NickName = "";
            entry.characters = [];
        });
    }

    bool Save(Action undo)
    {
        try
        {
            SafeFile.Write(file, Json.Write(byID, indented: true));
            return true;
        }
        catch (Exception e) when (e.IsFileError())
        {
            Debug.LogError($"{FileName} can't be written: {e.Message}");
            undo();
            return false;
        }
    }
}
