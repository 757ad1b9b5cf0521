using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// The square that shows an item, a talent or a reward everywhere in the game. The owner sets what is to be seen of it, then the data.
/// A touch tells the owner, or opens a tooltip.
/// </summary>
public sealed partial class UIComponent_ItemSlot : UiComponent
{
    /// <summary>The frame, which tells the grade.</summary>
    [Authored] public Image? bg;

    /// <summary>The picture of what it shows.</summary>
    [Authored] public Image icon = null!;

    [Authored] public Text amount = null!;
    [Authored] public Text? level;

    /// <summary>Tells the tier of equipment.</summary>
    [Authored] public Text? tireText;

    /// <summary>Marks that only its owner sets, but that an empty slot loses.</summary>
    [Authored] public SceneObject? reddot, disableMask, check;

    /// <summary>Marks of what is worn, and of what was given on top.</summary>
    [Authored] public SceneObject? equiped, text_Bonus;

    /// <summary>Lit while the item can get its next level or grade, or fills an empty place. Their keys hold "{uid}".</summary>
    [Authored] public GuideRedDot? equipUpgradeChecker, equipEmptySlotChecker, itemGradeUpChecker;

    /// <summary>Frames of the grades.</summary>
    [Authored] public List<ItemGradeUI> listGradeUI = [];

    /// <summary>The frame of an empty slot, and of what has no grade.</summary>
    [Authored] public Sprite? emptyFrame;

    // What is to be seen: it counts from the next data on.
    public bool showAmount, compareCurrentAmount, showLevel, showEquiped;
    public bool showTooltip = true, showGuideLevelUp = true, showGuideEquip = true, showGuideGradeUp = true;

    /// <summary>Hears touches in place of the tooltip.</summary>
    public Action<SlotData, UIComponent_ItemSlot>? onClick;

    public SlotData? data { get; private set; }

    static readonly Colour lacking = Colour.FromBytes(255, 122, 138);

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    protected override void OnCreated() => Object.Get<Button>()?.Click.Listen(OnClickButton);

    // ---- filling ----

    public void SetData(DB_Item? item) => SetData(new SlotData { itemData = item });

    /// <param name="grade">At least the lowest grade that such items have.</param>
    public void SetData(ItemInfo info, long amount, EItemGrade grade) =>
        SetData(new DB_Item { ItemUID = -1, ItemID = info.ID, ItemCount = amount, ItemGrade = grade > info.ItemMinGrade ? grade : info.ItemMinGrade });

    public void SetData(RewardInfo reward, long count) => SetData(new SlotData { rewardData = new() { rewardInfo = reward, rewardCount = count } });

    public void SetData(SlotData? data_)
    {
        data = data_;
        if (data_ is null or { IsEmpty: true }) foreach (var mark in (ReadOnlySpan<SceneObject?>)[reddot, disableMask, check]) mark.SetVisible(false);
        text_Bonus.SetVisible(false);
        abilityContainer.SetVisible(false);
        ShowPicture();
        ShowNumbers();
        ShowItemMarks(data_?.itemData);
    }

    public void MakeEmpty() => SetData((SlotData?)null);

    /// <summary>How many it shows.</summary>
    public long Amount => data?.itemData?.ItemCount ?? data?.rewardData?.rewardCount ?? 0;

    void ShowPicture()
    {
        icon.Sprite = data switch
        {
            { itemData.info: { } item } => Picture(item.IconPath),
            { rewardData: { } reward } => Picture(reward.rewardInfo.IconPath),
            { abilityData.info: { } talent } => PictureOf(talent),
            _ => null,
        };
        icon.Object.Active = icon.Sprite;
        SetItemGradeColor(data?.itemData?.ItemGrade ?? data?.rewardData?.rewardInfo.Grade ?? EItemGrade.eEnd);
    }

    static Sprite? Picture(string path) => path == "" ? null : ResourceManager.LoadOrCache<Sprite>(path, true);

    /// <summary>Skills bring their own picture.</summary>
    static Sprite? PictureOf(AbilityInfo ability) => (ability.LoadAsset<EngineObject>() as IToolTipData)?.GetIcon();

    /// <summary>The frame of a grade.</summary>
    public void SetItemGradeColor(EItemGrade grade)
    {
        if (bg) bg.Sprite = listGradeUI.Find(g => g.ItemGrade == grade)?.frame ?? emptyFrame;
    }

    void ShowNumbers()
    {
        bool isThing = data?.itemData is not null || data?.rewardData is not null;
        Show(amount, showAmount && isThing, AmountText());
        amount.Colour = compareCurrentAmount && data?.itemData is { } needed && Inventory.GetItemCount(needed.ItemID) < Amount ? lacking : Colour.White;
        string levelText = data switch
        {
            { itemData: { info.ItemType: EItemType.eEquip or EItemType.eRune } item } => $"Lv.{item.GetLevel():N0}",
            { abilityData: { AbilltyLevel: > 0 } talent } => talent.AbilltyLevel.ToString(),
            _ => "",
        };
        Show(level, showLevel && levelText != "", levelText);
        Show(tireText, data?.itemData?.info is { ItemType: EItemType.eEquip, EquipTier: > 0 }, $"T{data?.itemData?.info?.EquipTier}");
    }

    string AmountText() =>
        compareCurrentAmount && data?.itemData is { } item ? $"{Inventory.GetItemCount(item.ItemID):N0} / {Amount:N0}"
        : Amount < 2 ? "" : $"x{Amount:N0}";

    void ShowItemMarks(DB_Item? item)
    {
        equiped.SetVisible(showEquiped && item is not null && GameDataManager.Instance.data.IsEquipItem(item));
        string uid = item?.ItemUID.ToString() ?? "empty";
        SetBadge(equipUpgradeChecker, showGuideLevelUp, uid);
        SetBadge(equipEmptySlotChecker, showGuideEquip, uid);
        SetBadge(itemGradeUpChecker, showGuideGradeUp, uid);
    }

    static void SetBadge(GuideRedDot? badge, bool shown, string uid)
    {
        if (!badge) return;
        badge.SetReplacer("{uid}", uid);
        badge.Object.Active = shown;
    }

    // ---- marks ----

    public void ShowCheck(bool show) => check.SetVisible(show);
    public void ShowDisableMask(bool show) => disableMask.SetVisible(show);
    public void ShowEquiped(bool show) => equiped.SetVisible(show);
    public void ShowBonus(bool show) => text_Bonus.SetVisible(show);

    public void ShowGradeBG(bool show)
    {
        if (bg) bg.Enabled = show;
    }

    /// <summary>Its own dot takes the place of the three that look for themselves.</summary>
    public void ShowReddot(bool show)
    {
        reddot.SetVisible(show);
        foreach (var badge in (ReadOnlySpan<GuideRedDot?>)[equipUpgradeChecker, equipEmptySlotChecker, itemGradeUpChecker]) badge.SetVisible(!show);
    }

    static void Show(Text? label, bool on, string text)
    {
        if (!label) return;
        label.Object.Active = on;
        label.Content = text;
    }

    // ---- touches ----

    /// <summary>Off: fingers pass through it.</summary>
    public void SetEnableClick(bool enable_)
    {
        if (!enable_) foreach (var graphic in Object.GetAllBelow<Graphic>(inactiveToo: true)) graphic.TakesHits = false;
        if (Object.Get<Button>() is { } button) button.Interactable = enable_;
        if (Object.Get<Graphic>() is { } own) own.TakesHits = enable_;
    }

    void OnClickButton()
    {
        if (data is null) return;
        if (onClick is not null) onClick(data, this);
        else if (showTooltip) _ShowTooltip(data);
    }

    void _ShowTooltip(SlotData shown)
    {
        var tooltip = shown switch
        {
            { itemData: { } item } => UISystem.Instance.ShowTooltip<UITooltipBase>(UITooltipRoot.ETooltipType.eItem, item, Placement),
            { rewardData: { } reward } => UISystem.Instance.ShowTooltip<UITooltipBase>(UITooltipRoot.ETooltipType.eReward, reward, Placement),
            _ => null,
        };
        tooltip?.SetEdgePosition(Placement, Edge.Bottom, 0);
    }
}
