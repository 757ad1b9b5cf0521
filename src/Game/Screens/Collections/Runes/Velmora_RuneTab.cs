using PacketDef;
using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The five rune slots that all heroes share, what the runes in them give, and the spare runes.</summary>
public sealed partial class Velmora_RuneTab : UIPopup
{
    [Authored] public ItemGrid grid = null!;

    /// <summary>The five slots, in the order of their numbers.</summary>
    [Authored] public List<UIComponent_RuneSlot> listEquipedRuneSlot = [];

    [Authored] public Text txtSetAbility = null!, text_totalStat = null!;

    /// <summary>The note that stands in place of the total while no rune is worn.</summary>
    [Authored] public SceneObject emptyNote = null!;

    /// <summary>The text on the sort button, which names the current order.</summary>
    [Authored] public Text sortLabel = null!;

    /// <summary>The effect that is played when one more set is complete. It switches itself off.</summary>
    [Authored] public SceneObject fxSetAwake = null!;
    [Authored] public Tween setPop = null!;
    [Authored] public AudioInstance audioSetAwake = null!;

    [Authored] public AudioInstance audioEquip = null!;

    sealed record SortType(string textKey, Comparison<DB_Item> order);

    static readonly SortType[] listSort = [new("레벨_정렬", FuncSortByLevel), new("종류별_정렬", FuncSortByType)];

    readonly ZDataFlagChecker dcItems = new(-1);
    readonly WindowRequest request = new();
    int curSort;

    /// <summary>The abilities of the sets that are shown; none before the first draw.</summary>
    List<long>? shownSets;

    /// <summary>The rune screen while it is open.</summary>
    public static Velmora_RuneTab? Instance { get => field.OrNone(); private set; }

    static GameDataManager Game => GameDataManager.Instance;

    protected override void OnCreated()
    {
        Instance = this;
        grid.onClick = ItemClick;
    }

    protected override void OnFrame()
    {
        if (dcItems.Check(Game.data.inventory.dfItem)) _UpdateSort();
    }

    void _UpdateSort()
    {
        _UpdateInventory();
        _UpdateSetAbility();
        ShowTotal();
    }

    // ---- the spare runes ----

    void _UpdateInventory()
    {
        var runes = Game.data.inventory.FindItemsByItemType(EItemType.eRune);
        grid.Show(runes.Where(rune => !rune.IsEquiped()), listSort[curSort].order);
        sortLabel.SetKey(listSort[curSort].textKey);
    }

    [Bindable]
    public void OnClickSort()
    {
        curSort = (curSort + 1) % listSort.Length;
        _UpdateInventory();
        grid.ScrollToTop();
    }

    public static int FuncSortByLevel(DB_Item a, DB_Item b) =>
        (-a.GetLevel(), a.RuneType).CompareTo((-b.GetLevel(), b.RuneType));

    public static int FuncSortByType(DB_Item a, DB_Item b) =>
        (a.RuneType, -a.GetLevel()).CompareTo((b.RuneType, -b.GetLevel()));

    [Bindable] public void OnClickCompose() => Show("UIPopup_RuneCompose");

    // ---- what the worn ones give ----

    void _UpdateSetAbility()
    {
        var sets = RuneSetAbility.GetSetAbility(Game.equipRunes, GameInfoManager.Instance.item.table_RuneSetAbility);
        List<LocalizedKeyArgs> lines = [.. sets.Select(DescriptionOf).OfType<LocalizedKeyArgs>()];
        txtSetAbility.SetKeyArgs(lines.Count > 0 ? new(lines) : new("UI_RuneSetBonusDesc"));
        txtSetAbility.Colour = lines.Count > 0 ? Colour.White : TextColours.HintOnNight;

        if (shownSets is not null && sets.Except(shownSets).Any()) CelebrateSet();
        shownSets = sets;
    }

    /// <summary>
    /// The description of a set's ability. None if that has no row or no asset; the other sets are shown all the same.
    /// </summary>
    static LocalizedKeyArgs? DescriptionOf(long abilityID) =>
        GameInfoManager.Instance.ability.Get(abilityID)?.LoadAsset<SkillAssetRoot>()?.GetDesc();

    void CelebrateSet()
    {
        fxSetAwake.Reactivate();
        setPop.Restart();
        AudioInstance.Play2D(audioSetAwake);
    }

    void ShowTotal()
    {
        var runeStat = new StatInfo();
        StatInfo.CalcRuneStat(Game.equipRunes, runeStat, 1);
        text_totalStat.SetListKeyArgs(ItemInfoManager.StatToKeyArgs(runeStat));
        emptyNote.Active = Game.equipRunes.Count == 0;
    }

    // ---- setting a rune ----

    void ItemClick(DB_Item rune, UIComponent_ItemSlot slot) => UIPopup_Item.Open(rune)?.onClickEquip = OnClickEquip;

    public void OnClickEquip(DB_Item item)
    {
        if (request.IsOpen || Game.data.IsEquipItem(item)) return;
        var ask = new EQUIP_ITEM_REQ
        {
            slotIndex = InventoryBase.RUNE_SLOT_INDEX_START + SlotIndexFor(item),
            uidItem = item.ItemUID,
        };
        request.Send<EQUIP_ITEM_ACK>((ok, fail) => ClientSession.Instance.Send_EQUIP_ITEM_REQ(ask, ok, fail));
        AudioInstance.Play2D(audioEquip);
    }

    /// <summary>
    /// The slot for a rune: the first empty one, else the first with a weaker rune of its element, else the last.
    /// </summary>
    int SlotIndexFor(DB_Item rune)
    {
        if (GetEmptySlotIndex() is >= 0 and var empty) return empty;
        var weaker = listEquipedRuneSlot.Find(slot =>
            slot.itemData is { } worn && worn.RuneType == rune.RuneType && worn.GetLevel() < rune.GetLevel());
        return (weaker ?? listEquipedRuneSlot[^1]).GetSlotIndex();
    }

    /// <summary>The number of the first empty slot; -1 = all are filled.</summary>
    public int GetEmptySlotIndex() => listEquipedRuneSlot.Find(slot => slot.IsEmptySlot)?.GetSlotIndex() ?? -1;
}
