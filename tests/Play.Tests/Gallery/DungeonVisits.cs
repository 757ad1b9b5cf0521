/*
 * Shows the event dungeon page, the stage panels and the notices of new content. Events changes
 * the account's counters before it turns to the page, while Panel opens a dungeon first and then
 * lets the visit act on the component it finds there. The notices take their definitions from the
 * stage tables.
 */
namespace Velmora.Play.Tests;

/// <summary>The special dungeons' cards and panels, and the notices of new content.</summary>
static class DungeonVisits
{
    /// <summary>
    /// The first visit needs the Elite ticket counter that the second removes, so their order
    /// matters. The Elite visit signs in again with its panel already open, which also replaces the
    /// account those two have changed.
    /// </summary>
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Events paid and spent", () => Events(
            () => Spend(Survival.TicketID, Elite.TicketID, Elite.CashPlayLimit_ItemID))),
        ("Events closed", () => Events(
            () => Account.inventory.autoRechargeItems.RemoveAll(counter => counter.ItemID == Elite.TicketID))),
        ("Elite", () => Panel<Velmora_StageSelect_Elite>(DungeonType.ELITE, _ => RichAccount.SignIn())),
        ("Survival empty", () => Panel<Velmora_StageSelect_Survival>(DungeonType.SURVIVAL, _ => { })),
        ("Survival party", () => Panel<Velmora_StageSelect_Survival>(DungeonType.SURVIVAL, FillParty)),
        ("Survival skill", () => Panel<Velmora_StageSelect_Survival>(DungeonType.SURVIVAL, OfferLastSkill)),
        ("UIPopup_NewWorld ability", ExplainedAbility),
    ];

    public static UIPopup_NewWorld NewWorld()
    {
        var notice = UISystem.Instance.Show<UIPopup_NewWorld>()!;
        notice.SetData(Dungeon(DungeonType.WORLD), EDifficulty.eNormal, EWorld.eWorld2);
        return notice;
    }

    public static UIPopup_NewDungeonType NewDungeon()
    {
        var notice = UISystem.Instance.Show<UIPopup_NewDungeonType>()!;
        notice.SetData(Survival);
        return notice;
    }

    static TotalGameData Account => GameDataManager.Instance.data;
    static DungeonDef Survival => Dungeon(DungeonType.SURVIVAL);
    static DungeonDef Elite => Dungeon(DungeonType.ELITE);
    static DungeonDef Dungeon(DungeonType type) => GameInfoManager.Instance.stage.GetStageGroup(type)!.dungeonDef;

    static SceneObject Events(Action change)
    {
        // The change comes first, so that the page is entered with the counters already spent or
        // gone.
        change();
        Velmora_Lobby.Instance!.GotoEventDungeon();
        Runtime.Step(1);
        return Velmora_Lobby.Instance.goLobbyRoot;
    }

    static void Spend(params long[] counters)
    {
        // Each counter must exist; one that has been removed makes this throw.
        foreach (long item in counters) Account.inventory.FindAutoRechargeItem_ByItemID(item)!.UseAll();
    }

    static SceneObject? Panel<T>(DungeonType dungeon, Action<T> use) where T : Component
    {
        Velmora_Lobby.ShowStageSelect(dungeon);
        // Lets the stage selection run three short frames before the component is looked up.
        for (int i = 0; i < 3; i++) Runtime.Step(0.02f);
        use(Scenes.Find<T>()!);
        return Velmora_StageSelect.Instance?.Object;
    }

    static void FillParty(Velmora_StageSelect_Survival camp)
    {
        foreach (var hero in Account.account.character.characters) camp.InsertCharacter(hero.CharacterUID);
    }

    static void OfferLastSkill(Velmora_StageSelect_Survival camp)
    {
        FillParty(camp);
        var hero = Account.account.character.characters[0];
        var last = hero.lstActiveSkill[^1];
        // The skill is taken away before the selector opens, so the hero lacks it at that moment,
        // and is then picked by its ID. As it was the last in the list, adding it again restores
        // the old order.
        hero.lstActiveSkill.Remove(last);
        camp._OpenSkillSelectUI(hero.CharacterUID);
        camp.skillSelector.OnSkillSelect(last.SkillID);
        hero.lstActiveSkill.Add(last);
    }

    static SceneObject ExplainedAbility()
    {
        var notice = NewWorld();
        // The wait grows by 0.2 seconds for each ability: three abilities give 16 frames, or 1.6
        // seconds. Only then is the first icon pressed.
        for (int i = 0; i < 2 * notice.listNewAbility.Count + 10; i++) Runtime.Step(0.1f);
        notice.OnClick(notice.grid.GetAllBelow<UIComponent_Ability_Simple>()[0]);
        return notice.Object;
    }
}
