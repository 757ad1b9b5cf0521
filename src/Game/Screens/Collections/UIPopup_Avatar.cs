using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The wardrobe of one hero: the costumes that the shop sells, to try on and buy, and those he owns.</summary>
public sealed class UIPopup_Avatar : FigureShopPopup
{
    [Authored] public LayoutGroup inventoryParents = null!;

    /// <summary>The template of a costume that the hero owns: something with an item slot inside.</summary>
    [Authored] public SceneObject ownedTemplate = null!;

    /// <summary>The hangers in the row of owned costumes. Each is shown while it has no costume.</summary>
    [Authored] public List<SceneObject> emptyHangers = [];

    /// <summary>
    /// The text that says how a hero is won who has not joined yet. It stands in place of the buy button.
    /// </summary>
    [Authored] public Text textOpenCondition = null!;

    [Authored] public AudioInstance? audioBought;

    const string ShopCategory = "아바타";

    readonly ZDataFlagChecker invenCheck = new(-1);

    public EHeroType eHeroType { get; private set; }

    /// <summary>The hero's row. It is looked up each time, since a reconnect replaces the account's rows.</summary>
    public DB_Character? characterData => Data.account.character.FindByHeroType(eHeroType);

    static TotalGameData Data => GameDataManager.Instance.data;

    protected override bool MayBuy => characterData is { IsEnablePlay: true };

    /// <summary>Opens it for the current hero.</summary>
    public static void Open() =>
        UISystem.Instance.Show<UIPopup_Avatar>()?.SetData(GameDataManager.Instance.currentChar);

    public void SetData(DB_Character charData)
    {
        eHeroType = charData.characterType;
        var forSale = _UpdateProduct(OffersFor(charData));
        var first = forSale.FirstOrDefault() ?? ItemOf(Data.inventory.GetAvatarID(charData));
        if (first is not null) Preview(first);
        _UpdateEuipInventory();
        textOpenCondition.SetVisible(!MayBuy);
        textOpenCondition.SetUnlockCondition(eHeroType);
    }

    /// <summary>
    /// The costumes that the shop sells for a hero, in the order
    /// of the avatar table. What a hero comes in is never sold.
    /// </summary>
    static IEnumerable<ShopInfo> OffersFor(DB_Character hero) =>
        from avatar in GameInfoManager.Instance.unit.table_Avatar.FindByOwner(hero.HeroType) ?? []
        where avatar.ID != hero.unitInfo?.DefaultAvatar
        let offer = OffersOf(ShopCategory).Find(offer => offer.ItemID == avatar.ID)
        where offer is not null
        select offer;

    protected override bool LoadFigure(ItemInfo item)
    {
        if (GameInfoManager.Instance.unit.table_Avatar.Find(item.ID) is not { } avatar) return false;
        lobbyEntity.LoadAvatar(avatar);
        return true;
    }

    protected override void OnStarted()
    {
        if (characterData is null) OnCharChange(null);
    }

    protected override void OnEnabled() =>
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);

    protected override void OnDisabled()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);
        base.OnDisabled();
    }

    void OnCharChange(GameEventSystem.EventInfo? info) => SetData(GameDataManager.Instance.currentChar);

    protected override void OnFrame()
    {
        if (invenCheck.Check(Data.inventory.dfItem)) _UpdateEuipInventory();
    }

    void _UpdateEuipInventory()
    {
        var owned = Data.inventory.items.FindAll(FitsHero);
        owned.Sort(GameDataManager.Instance.SortEquip);
        inventoryParents.Rebuild(ownedTemplate, owned, (cell, item) =>
        {
            var slot = cell.GetBelow<UIComponent_ItemSlot>()!;
            slot.showEquiped = slot.showLevel = true;
            slot.showGuideEquip = slot.showGuideGradeUp = slot.showGuideLevelUp = false;
            slot.SetData(item);
        });
        foreach (var (place, hanger) in emptyHangers.Index()) hanger.Active = place >= owned.Count;
    }

    bool FitsHero(DB_Item item) =>
        item.info is { ItemType: EItemType.eEquip, EquipType: EEquipType.eAvatar } costume
        && (costume.EquipCharacter == EHeroType.eCommon || costume.EquipCharacter == eHeroType);

    // ---- buying ----

    [Bindable]
    public void OnClickBuy()
    {
        if (shopInfo is not { } offer || Previewed is not { } costume) return;
        if (!Cost.PriceOf(offer).CheckFunds("상점:재화부족")) return;
        Purchase.Ask(offer, QuestionAbout(costume), answer => BuyAck(costume, answer));
    }

    static LocalizedKeyArgs QuestionAbout(ItemInfo costume)
    {
        string name = costume.nameKey.FromTable();
        var question = new LocalizedKeyArgs("UI_아바타구매", name);
        bool isOwned = Data.inventory.FindItemByID(costume.ID) is not null;
        return isOwned ? new([new("UI_보유중아바타", name), question]) : question;
    }

    void BuyAck(ItemInfo costume, SHOP_BUYITEM_ACK answer)
    {
        var obtained = answer.changes.listObtainedItem;
        if (obtained.Find(item => item.ItemID == costume.ID) is { } bought) AutoEquip(bought);
        Rewards.List(obtained, "아바타구매완료".FromTableFormat(costume.nameKey.FromTable()));
        if (IsDestroyed) return;
        AudioSystem.PlayAudio(audioBought);
        Preview(costume);
    }

    /// <summary>Puts a new costume on a hero who wears none. One that fits every hero has no wearer to go to.</summary>
    static void AutoEquip(DB_Item newAvatar)
    {
        if (newAvatar.info is not { } costume) return;
        if (Data.account.character.FindByHeroType(costume.EquipCharacter) is not { } hero) return;
        if (Data.inventory.GetEquipItem(hero.characterType, EEquipType.eAvatar) is not null) return;
        ClientSession.Instance.Send_EQUIP_CHAR_ITEM_REQ(
            new() { uidChar = hero.CharacterUID, slot = (int)costume.EquipType, uidItem = newAvatar.ItemUID });
    }
}
