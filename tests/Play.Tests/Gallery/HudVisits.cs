/*
 * Opens the battle's HUD, the pause panel and the revival offer without playing a battle.
 * DuringRun invents the data of a run, gives it to the account while the window opens, and takes
 * it back afterwards. Revival needs no run and only switches its break part on or off.
 */
namespace Velmora.Play.Tests;

/// <summary>The battle's screen, the pause panel and the offer of a revival.</summary>
static class HudVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Velmora_HUD countdown", () => DuringRun(abilities: 0, Countdown)),
        ("Velmora_HUD_Pause explaining", () => DuringRun(abilities: 18, Explaining)),
        ("Velmora_RevivalPopup counting", () => Revival(withBreak: false)),
        ("Velmora_RevivalPopup with a break", () => Revival(withBreak: true)),
    ];

    static SceneObject DuringRun(int abilities, Func<SceneObject> open)
    {
        // The query keeps the table's order, so 18 abilities are the first 18 rows that count as
        // abilities.
        var rows = GameInfoManager.Instance.ability.table.GetCurrent().Values.Where(row => row.IsAbility);
        var run = new StagePlayData { stage = 10 };
        run.startData.DungeonType = DungeonType.WORLD;
        run.historyData.abilityIDs = [.. rows.Take(abilities).Select(row => row.ID)];
        run.historyData.earningGold = 128_640;
        run.historyData.rogueLikeLevel = 10;
        // Lies 100 points above the total for level 10, so the run stands a little way into its
        // progress.
        run.historyData.rogueLikeExp = GameInfoManager.Instance.roguelikeExp.GetTotalExp(10) + 100;

        var account = GameDataManager.Instance.data;
        // The run has to be in the account before the window opens. Empty play data replaces it at
        // the end, so that later visits do not find a run under way.
        account.UpdatePlayData(run);
        var window = open();
        window.GetBelow<Velmora_HUD_Top>()?.Show(run);
        account.UpdatePlayData(new());
        return window;
    }

    static SceneObject Countdown()
    {
        var hud = Velmora_HUD.Open();
        hud.PlayMonsterSpawnTimer("3", curWave_: 2, maxWave_: 4, last: false);
        hud.AddNewMsg(new("차지스킬대상없음"), removeOldMsg: true);
        return hud.Object;
    }

    static SceneObject Explaining()
    {
        var pause = UISystem.Instance.Show<Velmora_HUD_Pause>()!;
        var icons = pause.gridAbility.Object.GetAllBelow<UIComponent_Ability_Simple>();
        // Picks the icon with the longest description, the hardest one to fit. The interpolation
        // turns a missing description into an empty text, and the panel must hold at least one
        // icon.
        icons.MaxBy(icon => $"{icon.asset!.GetDesc()}".Length)!.btn.Click.Raise();
        return pause.Object;
    }

    static SceneObject Revival(bool withBreak)
    {
        var offer = UISystem.Instance.Show<Velmora_RevivalPopup>()!;
        offer.Show(failProcess: () => { });
        // Set after Show, so that this choice is the one that lasts.
        offer.revivalAds.Object.Active = withBreak;
        return offer.Object;
    }
}
