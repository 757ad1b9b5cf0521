using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The door to the pet book. It shows one pet after another, and tells when an egg is free.</summary>
public sealed class UIComponent_PetShop : UiComponent
{
    /// <summary>The id of the egg's offer, whose ticket is watched.</summary>
    [Authored] public long shopInfoID;

    /// <summary>Seconds for which each pet is shown.</summary>
    [Authored] public float secondsPerPet = 5;

    [Authored] public Button btnGoPetShop = null!;
    [Authored] public Text description = null!;
    [Authored] public Image image_Product = null!;

    /// <summary>The tween that brings in each new pet.</summary>
    [Authored] public Tween entrance = null!;

    /// <summary>The label and the red dot that are shown while an egg is free.</summary>
    [Authored] public SceneObject text_Free = null!, redDot = null!;

    readonly OfferWatch invenCheck = new();
    ShopInfo? shopInfo;
    List<Sprite?> pictures = [];
    Routine? slideShow;

    protected override void OnCreated()
    {
        shopInfo = GameInfoManager.Instance.shop.table.Find(shopInfoID);
        if (shopInfo is not null) description.SetKeyArgs(shopInfo.Desc);
        pictures = [.. Pets().Select(pet => ResourceManager.LoadOrCache<Sprite>(pet.IconPath, true))];
        btnGoPetShop.Click.Listen(UIPopup_PetBook.Open);
    }

    /// <summary>The pets that are shown: those that the shop sells, or all if it sells none.</summary>
    static IEnumerable<ItemInfo> Pets()
    {
        var tables = GameInfoManager.Instance;
        return tables.shop.GetShopByCategory(UIPopup_PetBook.PetShop) is { lstItems: [_, ..] offers }
            ? offers.Select(offer => tables.item.table.Find(offer.ItemID)).OfType<ItemInfo>()
            : tables.item.listPetInfos;
    }

    protected override void OnEnabled() => RoutineUtil.StartRoutine(ref slideShow, this, ShowPets());

    IEnumerator<Wait?> ShowPets()
    {
        var pause = Wait.Seconds(secondsPerPet);
        while (pictures.Count > 0)
        {
            image_Product.Sprite = pictures[Random.Shared.Next(pictures.Count)];
            entrance.Restart();
            yield return pause;
        }
    }

    protected override void OnFrame()
    {
        if (shopInfo is { } egg && invenCheck.HasChanged(egg))
            redDot.Active = text_Free.Active = !Cost.TicketOf(egg).IsShort;
    }
}
