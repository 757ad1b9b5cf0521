/*
 * Pairs names with functions that bring up a window or lobby page and return the object to look
 * at. Open(string) uses the entry in First if there is one and otherwise lets the UI system show
 * the window plainly, so only windows that need data are listed there. All joins the lobby's
 * pages, the defined windows that have a template, and the further states in More. Since the
 * entries are delegates, a window opens only when its entry is invoked, and it is filled from the
 * account that is current then.
 */
namespace Velmora.Play.Tests;

/// <summary>Opens windows that show something only when they are told what.</summary>
static class Visits
{
    /// <summary>
    /// Windows looks entries up by the name of the definition, so a key has to be spelled exactly
    /// like that name; otherwise the window is opened without its data.
    /// </summary>
    public static readonly Dictionary<string, Func<SceneObject?>> First = new()
    {
        ["Velmora_StageSelect"] = () => SelectionVisits.Open(0),
        ["UIMessageBox_OK"] = () => Ask<UIMessageBox_OK>(box => box.SetData(new("서버_점검_메시지"))),
        ["UIMessageBox_YesNo"] = () => Ask<UIMessageBox_YesNo>(box => box.SetData(new("MsgBox:AppQuit"), null)),
        ["UIMessageBox_ProductOK"] = () => Ask<UIMessageBox_ProductOK>(box => box.SetData(new("상점:재화부족"), null)),
        ["UIMessageBox_ItemSlotGrid_YesNo"] = () => Ask<UIMessageBox_ItemSlotGrid_YesNo>(
            box => box.SetData("UI_보상획득".FromTable(), null, null, Some(7))),
        ["UIMessageBox_TimeReward"] = () => Ask<UIMessageBox_TimeReward>(
            box => box.SetData("시간보상".FromTable(), () => { }, null, ItemInfoManager.CalcTimeReward(720))),
        ["UIPopup_InGameShop"] = () => PackageVisits.QuickShop("Hidden:인게임_골드상점"),
        ["UIPopup_PackageRecommend"] = PackageVisits.Hamper,
        ["UIPopup_Item"] = ItemVisits.Worn,
        ["UIPopup_ItemLevelup"] = ItemVisits.MaterialPick,
        ["UIPopup_BattleResult"] = ResultVisits.FirstClear,
        ["UIPopup_BattleResult_RankGame"] = () => ResultVisits.Rank(change: 100),
        ["UIPopup_BattleResultCardSelect"] = () => ResultVisits.Cards(turned: 0),
        ["UIPopup_BattlePass"] = ComebackVisits.TypicalPass,
        ["UIPopup_PostBox"] = ComebackVisits.FullPostBox,
        ["UIPopup_PostBoxDetail"] = ComebackVisits.LongestLetter,
        ["UIPopup_ItemRelic"] = CollectionVisits.FirstRelic,
        ["UIPopup_Ranking"] = () => SocialVisits.Ranking(ownRank: 17),
        ["UIPopup_Event_Bingo"] = BingoVisits.Typical,
        ["UIPopup_NewWorld"] = () => DungeonVisits.NewWorld().Object,
        ["UIPopup_NewDungeonType"] = () => DungeonVisits.NewDungeon().Object,
        ["UIPopup_CharacterStat"] = () => Open<UIPopup_CharacterStat>(
            sheet => sheet.SetData(Account.GetCharFinalStat_Default(Hero), Hero)),
        ["UIPopup_GradeUp"] = WorkshopVisits.TypicalGradeUp,
        ["UIPopup_NewItemAbility"] = WorkshopVisits.TypicalRelease,
        ["UIPopup_CraftDirection"] = WorkshopVisits.FusionResult,
        ["UIPopup_DecomposeItem"] = () => WorkshopVisits.Grinder().Object,
        ["Velmora_RoulettePopup"] = () => RouletteVisits.Show().Object,
        ["UIScene_GachaRewards"] = () => Open<UIScene_GachaRewards>(
            gifts => gifts.SetData(Some(12), Some(2), shopGacha: false)),
    };

    /// <summary>All pages of the lobby, all windows that there are, and other sides of them.</summary>
    public static IEnumerable<(string Name, Func<SceneObject?> Open)> All => [.. Pages(), .. Windows(), .. More];

    /// <summary>
    /// Reading All runs this at once, so the lobby must exist by then, though scrolling waits until
    /// an entry is invoked. The battle tab comes last, because false sorts before true. The entries
    /// all return the same root, so what it shows depends on the latest scroll: look at one page
    /// before opening the next.
    /// </summary>
    static IEnumerable<(string, Func<SceneObject?>)> Pages()
    {
        var lobby = Velmora_Lobby.Instance!;
        foreach (var tab in lobby.snap!.toggleGroup.OrderBy(tab => tab == lobby.battle))
            yield return (tab.Name, () =>
            {
                lobby.snap.ScrollTo(tab, immediate: true);
                return lobby.goLobbyRoot;
            }
            );
    }

    /// <summary>
    /// Goes through Open(string), so a window that has an entry in First appears here with its
    /// data.
    /// </summary>
    static IEnumerable<(string, Func<SceneObject?>)> Windows() =>
        from def in UISystem.Instance.Definitions
        where UISystem.Instance.HasTemplate(def.name)
        select (def.name, (Func<SceneObject?>)(() => Open(def.name)));

    /// <summary>The entries that show other sides of the same windows.</summary>
    static readonly (string, Func<SceneObject?>)[] More =
    [
        .. LobbyVisits.All,
        .. BagVisits.All,
        .. SelectionVisits.All,
        .. ItemVisits.All,
        .. HudVisits.All,
        .. ResultVisits.All,
        .. DungeonVisits.All,
        .. AbilityVisits.All,
        .. MerchantVisits.All,
        .. QuestVisits.All,
        .. ShopVisits.All,
        .. ComebackVisits.All,
        .. BingoVisits.All,
        .. CollectionVisits.All,
        .. RouletteVisits.All,
        .. SocialVisits.All,
        .. RankSeasonVisits.All,
        .. WorkshopVisits.All,
        .. HeroVisits.All,
        .. PackageVisits.All,
        ("UIScene_GachaRewards all", () => Open<UIScene_GachaRewards>(gifts =>
        {
            gifts.SetData(Some(5), Some(2), shopGacha: true);
            // The number of clicks matches the five items asked for above, so change both
            // together.
            for (int i = 0; i < 5; i++) gifts.OnClick();
        })),
        ("UIScene_GachaRewards time box", () => Open<UIScene_GachaRewards>(gifts =>
        {
            // Made here instead of being picked from the bag, so the visit does not depend on what
            // the account owns.
            var box = new DB_Item { ItemID = 29014, ItemCount = 1, ItemGrade = EItemGrade.eUnique };
            gifts.SetData([box], shopGacha: false);
        })),
        ("UIScene_GachaRewards relic", () => Open<UIScene_GachaRewards>(gifts =>
        {
            // Taken from the game's own list of relics, so the account need not own one.
            long relic = GameInfoManager.Instance.item.GetAllRelics()[0].ID;
            gifts.SetData([RewardPreview.Item(relic, 1)!], shopGacha: true);
        })),
        ("UIScene_GachaRewards many", () => Open<UIScene_GachaRewards>(gifts =>
        {
            // Set before SetData, so that it already holds when the window is filled.
            gifts.gridIconShowupTime = 0;
            gifts.SetData([], Many(40), shopGacha: false);
        })),
    ];

    /// <summary>Opens any window with something in it.</summary>
    public static SceneObject? Open(string name) =>
        First.TryGetValue(name, out var visit) ? visit() : UISystem.Instance.Show(name);

    /// <summary>
    /// Read anew at each use, as is Hero, so a visit that follows another sign-in does not work on
    /// old data.
    /// </summary>
    static TotalGameData Account => GameDataManager.Instance.data;
    static DB_Character Hero => GameDataManager.Instance.currentChar;

    /// <summary>Some items of every kind, equipment first.</summary>
    public static List<DB_Item> Some(int count)
    {
        // False sorts before true, which puts equipment first; within both groups the highest
        // grade leads. Every sixth item is then taken to get a mixture: Some(7) picks places 0, 6,
        // 12 and so on up to 36, and so needs 37 items. A smaller bag gives a shorter list, not an
        // error.
        var sorted = Account.inventory.items
            .OrderBy(item => item.info!.ItemType != EItemType.eEquip)
            .ThenByDescending(item => item.ItemGrade);
        return [.. sorted.Where((_, no) => no % 6 == 0).Take(count)];
    }

    /// <summary>
    /// Takes the items in the order of the bag. Unlike Some, it throws if the bag holds fewer than
    /// the count.
    /// </summary>
    static List<DB_Item> Many(int count) => Account.inventory.items[..count];

    /// <summary>A message box is named after its class, and so is a window.</summary>
    static SceneObject? Ask<T>(Action<T> fill) where T : UIMessageBox => Fill(UISystem.Instance.ShowMsgBox<T>(), fill);

    static SceneObject? Open<T>(Action<T> fill) where T : UIBase => Fill(UISystem.Instance.Show<T>(), fill);

    /// <summary>
    /// The window is already shown when it gets its data. If it could not be shown, nothing is
    /// filled and the caller receives null.
    /// </summary>
    static SceneObject? Fill<T>(T? window, Action<T> fill) where T : Component
    {
        if (window is not null) fill(window);
        return window?.Object;
    }
}
