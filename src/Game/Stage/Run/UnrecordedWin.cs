using System.Text.Json;
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// A win that the server has not recorded. It waits in a file, so that it outlives the program, and is reported again
/// as soon as the player comes to the lobby.
/// </summary>
public sealed class UnrecordedWin
{
    /// <summary>When the account was made.</summary>
    public DateTime registered;

    /// <summary>The run as it was when its stage was won.</summary>
    public StagePlayData run = new();

    /// <summary>
    /// What the disk had no room for, by file. It waits for as long as the program runs, also on the way over the title.
    /// </summary>
    static readonly Dictionary<string, string> unwritten = [];

    static TotalGameData Player => GameDataManager.Instance.data;

    static DateTime Registered => Player.account.dbAccount.RegDate;

    /// <summary>Every server counts its accounts from the same number on, so the date belongs to the name.</summary>
    static string Store => FileOf($"{Player.AccountUID}-{Registered.Ticks}");

    static string FileOf(string account) => Path.Combine(Folders.Persistent, $"unrecorded-win-{account}.json");

    // ---- the file ----

    public static void Keep(StagePlayData run)
    {
        var win = Json.Write(new UnrecordedWin { registered = Registered, run = run });
        unwritten.Remove(Store);
        try { SafeFile.Write(Store, win); }
        catch (Exception e) when (e.IsFileError())
        {
            Debug.LogWarning($"The win can't be kept in {Store}: {e.Message}");
            unwritten[Store] = win;
        }
    }

    /// <summary>Call it also when the run goes on or ends without that win.</summary>
    public static void Forget() => Delete(Store);

    static void Delete(string file)
    {
        unwritten.Remove(file);
        try { File.Delete(file); }
        catch (Exception e) when (e.IsFileError())
        {
            Debug.LogWarning($"{file} can't be deleted: {e.Message}");
        }
    }

    public static UnrecordedWin? Find()
    {
        RenameOldFile();
        return Read(Store);
    }

    /// <summary>
    /// Earlier versions named the file after the number alone, so it may wait for an account of another server.
    /// </summary>
    static void RenameOldFile()
    {
        var old = FileOf($"{Player.AccountUID}");
        if (File.Exists(Store) || Read(old) is not { } win || win.registered != Registered) return;
        try { File.Move(old, Store); }
        catch (Exception e) when (e.IsFileError()) { Debug.LogWarning($"{old} can't be renamed: {e.Message}"); }
    }

    static UnrecordedWin? Read(string file)
    {
        if (unwritten.TryGetValue(file, out var win)) return Json.Read<UnrecordedWin>(win);
        try { return File.Exists(file) ? Json.Read<UnrecordedWin>(SafeFile.Read(file)) : null; }
        catch (Exception e) when (e is JsonException || e.IsFileError())
        {
            Debug.LogWarning($"{file} can't be read: {e.Message}");
            return null;
        }
    }

    // ---- the report ----

    /// <param name="then">Called once the player has read what has become of it.</param>
    public void Report(Action then)
    {
        if (run.IsLastStage)
            ClientSession.Instance.Send_END_GAME_REQ(run, EGameEndReason.Win, OnPaid, OnFailed, Ignore);
        else
        {
            // In a stage nobody waits for this answer. Here the player must not begin anything before it.
            ClientSession.IncWaitingCount(nameof(NEXT_STAGE_ACK));
            ClientSession.Instance.Send_NEXT_STAGE_REQ(run, OnRecorded, OnFailed, Ignore);
        }

        void OnPaid(BaseACK answer)
        {
            Forget();
            Player.UpdatePlayData(new());
            var paid = new RunResult { assetChanges = ((ChangeACK)answer).changes, playData = run };
            List<DB_Item> items = [.. paid.FirstClearRewards(), .. paid.Rewards()];
            var text = new LocalizedKeyArgs("Win_Saved", run.PlaceName);
            if (items.Count > 0) Rewards.Announce(items, text.ToString(), then); else MessageBoxes.Announce(text, then);
        }

        void OnRecorded(BaseACK answer)
        {
            Forget();
            then();
        }

        // The player has read the reason before. What matters to him now is whether he can go on.
        static void Ignore(string reason) { }

        void OnFailed()
        {
            if (SavedRun.CanGoOn) then(); else TellOfLoss(then);
        }
    }

    void TellOfLoss(Action then)
    {
        Forget();
        MessageBoxes.Announce(new("Win_Lost", run.PlaceName), then);
    }
}
