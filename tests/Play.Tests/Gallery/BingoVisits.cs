/*
 * Puts the account into chosen bingo or daily-mission states and opens the matching view, so that
 * each entry of All yields a scene object to inspect. Board writes the nine cells and then the
 * line rewards into the achievement data before it shows the popup, and may press one cell
 * afterwards. Mission sets two counters and shows the lobby. Both sign in the rich account before
 * they change anything.
 */
using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Play.Tests;

/// <summary>The bingo board from the first errand to the last crumb, and the strip of the daily mission.</summary>
static class BingoVisits
{
    const long Letter = 2050, MissionTicket = 8;

    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Bingo new", () => Board("abb bab bbb")),
        ("Bingo changing", () => Board("cbb bag b.b", selected: 0)),
        ("Bingo claim", () => Board("... bab bbb", selected: 5, then: cell => cell.EventCount = 1)),
        ("Bingo gifts", () => Board("... .g. ..g")),
        ("Bingo waiting", () => Board(".c. c.. ..c", linesTaken: true)),
        ("Bingo done", () => Board("... ... ...", linesTaken: true)),
        ("Daily mission running", () => Mission(letters: 1, tickets: 1)),
        ("Daily mission complete", () => Mission(letters: 128, tickets: 1)),
        ("Daily mission waiting", () => Mission(letters: 0, tickets: 0)),
    ];

    public static SceneObject? Typical() => Board("... .bg .ac");

    static TotalGameData Account => GameDataManager.Instance.data;

    /// <param name="plates">Row by row: b = battle, a = break, c = changing, g = a gift waits, . = taken.</param>
    /// <param name="selected">The cell to press, in board order.</param>
    /// <param name="then">Happens to that cell afterwards.</param>
    static SceneObject? Board(
        string plates, bool linesTaken = false, int? selected = null, Action<DB_EventBingoCell>? then = null)
    {
        RichAccount.SignIn();
        var goals = Account.account.achieveData;
        // The spaces only part the rows, so index 0 to 8 runs through the board row by row. The
        // cells go in first, to be there when a line is asked about below.
        foreach (var (no, plate) in plates.Replace(" ", "").Index()) goals.Merge(Plate(no, plate));
        // Cells use coordinates 1 to 3, so a 4 marks a line instead: (4, 2) sits at the end of row
        // 2, (1, 4) at the foot of column 1.
        foreach (var (no, (x, y)) in new[] { (4, 1), (4, 2), (4, 3), (1, 4), (2, 4), (3, 4), (4, 4) }.Index())
        {
            var line = new DB_EventBingoCell { CellX = x, CellY = y, BingoRewardID = no % 6 };
            goals.Merge(line);
            // Without linesTaken only (1, 4) can count as taken, and only if its reward is
            // enabled.
            if ((linesTaken || x == 1) && goals.IsBingoRewardEnable(x, y)) line.RewardState = 1;
        }
        var popup = UISystem.Instance.Show<UIPopup_Event_Bingo>()!;
        if (selected is not { } index) return popup.Object;
        Runtime.Step(0.1f);
        popup.listBingoUICells[index].OnClick();
        // Changing the cell after the press makes the open popup meet new data. The claim visit
        // presses index 5 with EventCount 0, then raises it to 1; Dirty announces the direct
        // write.
        then?.Invoke(popup.listBingoUICells[index].data);
        Account.dfEventBingoDataChange.Dirty();
        return popup.Object;
    }

    /// <summary>
    /// Number 5 becomes column 3, row 2, reward 6 and the hero at index 3, so the account needs at
    /// least four heroes. A waiting gift has EventCount 1 and RewardState 0; a taken cell has 1 in
    /// both.
    /// </summary>
    static DB_EventBingoCell Plate(int no, char plate) => new()
    {
        CellX = no % 3 + 1,
        CellY = no / 3 + 1,
        BingoRewardID = (no + 1) % 8,
        MissionType = (int)(plate == 'a' ? EBingoMissionType.Ads : EBingoMissionType.Battle),
        HeroType = Account.account.character.characters[(no + 2) % 4].HeroType,
        WorldID = 203,
        EventCount = plate is 'g' or '.' ? 1 : 0,
        RewardState = plate == '.' ? 1 : 0,
        ChangeTime = LocalDateTime.UtcNow.AddSeconds(plate == 'c' ? 290 : -1),
    };

    static SceneObject Mission(int letters, int tickets)
    {
        RichAccount.SignIn();
        Account.inventory.FindItemByID(Letter)!.ItemCount = letters;
        Account.inventory.FindAutoRechargeItem(MissionTicket)!.LastCount = tickets;
        Velmora_Lobby.ShowLobby(focusToBattle: true);
        return Velmora_Lobby.Instance!.goLobbyRoot;
    }
}
