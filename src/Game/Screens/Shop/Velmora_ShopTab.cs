using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's Shop page: the chests of its default view, or the offers of one category.</summary>
public sealed class Velmora_ShopTab : UiComponent
{
    [Authored] public UIComponent_ShopTab_Category categoryTemplate = null!, bigCategoryTemplate = null!;

    /// <summary>The parent of all grids, which has a fade group.</summary>
    [Authored] public SceneObject contentRoot = null!;
    [Authored] public ScrollView scroll = null!;

    /// <summary>
    /// The buttons of the categories. Each is named after the
    /// category that it shows, or is "Pet", "Avatar" or "Package".
    /// </summary>
    [Authored] public List<Button> category = [];

    /// <summary>What the default view shows: the treasure box, and below it the ways to other windows.</summary>
    [Authored] public SceneObject goEquipGacha = null!, doors = null!;

    /// <summary>The counter that stands below a category, with the merchant's words on it.</summary>
    [Authored] public SceneObject counter = null!;
    [Authored] public Text merchantSays = null!;

    /// <summary>Seconds in which a new view fades in.</summary>
    [Authored] public float fadeTime = 0.28f;

    const string DefaultView = "Equip", Recommended = "추천상점", DoormatGuide = "ShopMailBox";

    FadeGroup alpahGroup = null!;
    UIComponent_ShopTab_Category? goEquipGachaPackage, categoryGrid;

    public string currentCategory { get; private set; } = "";

    bool IsDefaultView => currentCategory is "" or DefaultView;

    static ShopInfoManager Shop => GameInfoManager.Instance.shop;

    protected override void OnCreated()
    {
        alpahGroup = contentRoot.GetOrAdd<FadeGroup>();
        RebuildShop();
        foreach (var button in category) button.Click.Listen(() => OnClickCategory(button.Name));
        MarkChosenButton();
    }

    public void RebuildShop()
    {
        if (Shop.GetShopByCategory(Recommended) is { } recommended)
            goEquipGachaPackage = AddGrid(bigCategoryTemplate, recommended, shopGacha: true);
    }

    void OnClickCategory(string name)
    {
        switch (name)
        {
            case "Pet": UIPopup_PetBook.Open(); break;
            case "Avatar": UIPopup_Avatar.Open(); break;
            case "Package": UISystem.Instance.Show("UIScene_PackageShop"); break;
            default: SetCategory(name); break;
        }
    }

    /// <param name="category_">The name of the category; "" = the default view.</param>
    public void SetCategory(string category_)
    {
        currentCategory = category_;
        UpdateUI();
    }

    public void UpdateUI()
    {
        goEquipGacha.Active = doors.Active = IsDefaultView;
        goEquipGachaPackage.SetVisible(IsDefaultView);
        ShowGrid(IsDefaultView ? null : Shop.GetShopList().Find(known => known.categoryName == currentCategory));
        MarkChosenButton();
        scroll.Velocity = default;
        scroll.VerticalPosition = 1;
        alpahGroup.Alpha = 0;
    }

    void ShowGrid(ShopInfoManager.ShopCategory? shown)
    {
        // The old grid is hidden at once, since a destroyed object keeps its place in the layout until the frame ends.
        categoryGrid.SetVisible(false);
        categoryGrid?.Object.Destroy();
        categoryGrid = shown is null ? null : AddGrid(categoryTemplate, shown, shopGacha: false);
        counter.Active = shown is not null;
        if (shown is not null) merchantSays.SetKey($"UI_SHOP_MERCHANT:{shown.categoryName}");
    }

    UIComponent_ShopTab_Category AddGrid(
        UIComponent_ShopTab_Category template, ShopInfoManager.ShopCategory offers, bool shopGacha)
    {
        var grid = template.Copy(contentRoot);
        grid.shopGacha = shopGacha;
        grid.SetData(offers);
        return grid;
    }

    void MarkChosenButton()
    {
        string chosen = IsDefaultView ? DefaultView : currentCategory;
        foreach (var button in category) button.SetLook(button.Name == chosen ? ButtonLook.Primary : ButtonLook.Icon);
    }

    protected override void OnFrame()
    {
        if (alpahGroup.Alpha < 1)
            alpahGroup.Alpha = MathF.Min(1, alpahGroup.Alpha + Clock.UnscaledFrameTime / fadeTime);
        // The guide goes on at a door of the default view.
        if (!IsDefaultView && UIGuideFocus.Running == DoormatGuide) SetCategory("");
    }
}
