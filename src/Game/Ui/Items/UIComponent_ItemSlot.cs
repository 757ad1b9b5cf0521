using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// The square that shows an item, a talent or a reward. Set the show… options first, then call SetData. A click calls
/// <see cref="onClick"/>, or else opens a tooltip.
/// </summary>
public sealed partial class UIComponent_ItemSlot : UiComponent
{
    /// <summary>The frame of the slot, which tells the item's grade.</summary>
    [Authored] public Image? bg;

    /// <summary>The picture of the item, talent or reward.</summary>
    [Authored] public Image icon = null!;

    [Authored] public Text amount = null!;
    [Authored] public Text? level;

    /// <summary>The text that tells the tier of equipment.</summary>
    [Authored] public Text? tireText;

    /// <summary>Marks that the owner switches: a red dot, a dark mask, a check. An emptied slot hides them.</summary>
    [Authored] public SceneObject? reddot, disableMask, check;

    /// <summary>The mark "equipped", and the label "Bonus".</summary>
    [Authored] public SceneObject? equiped, text_Bonus;

    /// <summary>
    /// The red dots of an item that can level up, that fits into an
    /// empty slot, and that can rise in grade. Their keys hold "{uid}".
    /// </summary>
    [Authored] public GuideRedDot? equipUpgradeChecker, equipEmptySlotChecker, itemGradeUpChecker;

    /// <summary>The frames of the grades.</summary>
    [Authored] public List<ItemGradeUI> listGradeUI = [];

    /// <summary>The frame of an empty slot, and of what has no grade.</summary>
    [Authored] public Sprite? emptyFrame;

    // What the slot shows. Changes take effect with the next SetData.
    [Authored] public bool showAmount;
    public bool compareCurrentAmount, showLevel, showEquiped;
    [Authored] public bool showTooltip = true, showGuideLevelUp = true, showGuideEquip = true, showGuideGradeUp = true;

    /// <summary>The amount is what something takes. The tooltip tells how many the player has.</summary>
    public bool isNeed;

    /// <summary>Called when the slot is clicked; none = a click opens a tooltip.</summary>
    public Action<SlotData, UIComponent_ItemSlot>? onClick;

    public SlotData? data { get; private set; }

    readonly SlotData ownData = new();

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    protected override void OnCreated() => Object.Get<Button>()?.Click.Listen(OnClickButton);

    // ---- filling ----

    /// <summary>Shows an item. It makes no garbage, since scrolling lists call it all the time.</summary>
    public void SetData(DB_Item? item)
    {
        ownData.itemData = item;
        SetData(ownData);
    }

    /// <param name="grade">The grade, which is raised to the lowest that such items have.</param>
    public void SetData(ItemInfo info, long amount, EItemGrade grade) =>
        SetData(RewardPreview.Item(info.ID, amount, grade));

    /// <summary>Shows an item from <see cref="RewardPreview"/>, with its amount. None hides the slot.</summary>
    public void ShowReward(DB_Item? item)
    {
        Object.Active = item is not null;
        showAmount = true;
        showLevel = showEquiped = showGuideLevelUp = showGuideEquip = showGuideGradeUp = false;
        SetData(item);
    }

    public void SetData(RewardInfo reward, long count) =>
        SetData(new SlotData { rewardData = new() { rewardInfo = reward, rewardCount = count } });

    public void SetData(SlotData? data_)
    {
        data = data_;
        if (data_ is null or { IsEmpty: true }) HideOwnersMarks();
        text_Bonus.SetVisible(false);
        abilityContainer.SetVisible(false);
        ShowPicture();
        ShowAmount();
        ShowLevelAndTier();
        ShowItemMarks(data_?.itemData);
    }

    void HideOwnersMarks()
    {
        reddot.SetVisible(false);
        disableMask.SetVisible(false);
        check.SetVisible(false);
    }

    public void MakeEmpty() => SetData((SlotData?)null);

    /// <summary>The amount that the slot shows.</summary>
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

    /// <summary>The picture of an ability. Skills bring their own.</summary>
    static Sprite? PictureOf(AbilityInfo ability) => (ability.LoadAsset<EngineObject>() as IToolTipData)?.GetIcon();

    /// <summary>The frame of a grade.</summary>
    public void SetItemGradeColor(EItemGrade grade)
    {
        Sprite? frame = null;
        foreach (var look in listGradeUI)
            if (look.ItemGrade == grade) frame = look.frame;
        if (bg) bg.Sprite = frame ?? emptyFrame;
    }

    void ShowAmount()
    {
        amount.Object.Active = showAmount && (data?.itemData is not null || data?.rewardData is not null);
        amount.Colour = compareCurrentAmount && OwnsTooFew ? TextColours.LackOnNight : Colour.White;
        if (compareCurrentAmount && data?.itemData is { } item)
            amount.Content = $"{Inventory.GetItemCount(item.ItemID):N0} / {Amount:N0}";
        else if (Amount < 2) amount.Content = "";
        else amount.ShowNumber(Amount, before: "x", grouped: true);
    }

    bool OwnsTooFew => data?.itemData is { } needed && Inventory.GetItemCount(needed.ItemID) < Amount;

    void ShowLevelAndTier()
    {
        var (prefix, number) = data switch
        {
            { itemData: { info.ItemType: EItemType.eEquip or EItemType.eRune } item } => ("Lv.", item.GetLevel()),
            { abilityData: { } talent } => ("", talent.AbilltyLevel),
            _ => ("", 0),
        };
        Show(level, prefix, number, showLevel);
        Show(tireText, "T", data?.itemData?.info is { ItemType: EItemType.eEquip } info ? info.EquipTier : 0, true);
    }

    /// <summary>Shows a number behind a prefix. A 0 hides the label.</summary>
    static void Show(Text? label, string prefix, int number, bool isWanted)
    {
        if (!label) return;
        label.Object.Active = isWanted && number > 0;
        if (number > 0) label.ShowNumber(number, prefix, grouped: true); else label.Content = "";
    }

    void ShowItemMarks(DB_Item? item)
    {
        equiped.SetVisible(showEquiped && item is not null && GameDataManager.Instance.data.IsEquipItem(item));
        long uid = item?.ItemUID ?? -1;
        SetBadge(equipUpgradeChecker, showGuideLevelUp, uid);
        SetBadge(equipEmptySlotChecker, showGuideEquip, uid);
        SetBadge(itemGradeUpChecker, showGuideGradeUp, uid);
    }

    static void SetBadge(GuideRedDot? badge, bool shown, long uid)
    {
        if (!badge) return;
        badge.SetUID(uid);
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

    /// <summary>Shows the owner's red dot in place of the three automatic ones.</summary>
    public void ShowReddot(bool show)
    {
        reddot.SetVisible(show);
        equipUpgradeChecker.SetVisible(!show);
        equipEmptySlotChecker.SetVisible(!show);
        itemGradeUpChecker.SetVisible(!show);
    }

    // ---- touches ----

    /// <summary>Lets the slot take clicks, or lets them pass through it.</summary>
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
        else if (showTooltip) ShowTooltip();
    }

    /// <summary>Opens the tooltip.</summary>
    /// <param name="side">
    /// The side of the slot on which it appears. Lists to choose
    /// from take the upper one: the button that follows is below.
    /// </param>
    public void ShowTooltip(Edge side = Edge.Bottom)
    {
        if (TooltipSubject is not { } subject) return;
        var kind = subject is DB_Item ? UITooltipRoot.ETooltipType.eItem : UITooltipRoot.ETooltipType.eReward;
        var tooltip = UISystem.Instance.ShowTooltip<UITooltipBase>(kind, subject, Placement);
        tooltip?.SetEdgePosition(Placement, side, 0);
    }

    IToolTipData? TooltipSubject
    {
        get
        {
            if (data?.itemData is not { } item) return data?.rewardData;
            if (!isNeed && !compareCurrentAmount) return item;
            var held = item.Copy();
            held.ItemCount = Inventory.GetItemCount(item.ItemID);
            return held;
        }
    }
}
