using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A relic under its glass dome, with its level and the duplicates that it has towards the next.</summary>
public sealed class UIComponent_ItemSlot_Relic : UiComponent
{
    [Authored] public Image image = null!;

    /// <summary>
    /// The backgrounds and the outlines of the grades. Each child is
    /// named after a grade, and only that of the relic's own is shown.
    /// </summary>
    [Authored] public SceneObject gradeBGs = null!, gradeOutlines = null!;

    /// <summary>The mark of a relic that the account lacks.</summary>
    [Authored] public SceneObject notMine = null!;

    [Authored] public Text level = null!, amount = null!;

    /// <summary>The bar towards the next level, and the one that replaces it when it is full.</summary>
    [Authored] public Bar amountSlider = null!, amountSliderFull = null!;

    /// <summary>The dome is grey, and all in it pale, while the account lacks the relic.</summary>
    [Authored] public SceneObject dome = null!;
    [Authored] public FadeGroup showcase = null!;

    /// <summary>The opacity of what the dome holds while the account lacks the relic; 1 = solid.</summary>
    [Authored] public float notMineAlpha = 0.55f;

    /// <summary>The red dots that are lit while the relic can rise. Their paths hold "{id}".</summary>
    [Authored] public List<GuideRedDot> levelupCheckers = [];

    public DB_Item? itemData { get; private set; }

    public void SetData(DB_Item item)
    {
        itemData = item;
        image.Sprite = ResourceManager.LoadOrCache<Sprite>(item.info!.IconPath, true);
        ShowGrade(gradeBGs, item.ItemGrade);
        ShowGrade(gradeOutlines, item.ItemGrade);
        foreach (var checker in levelupCheckers) checker.SetReplacer("{id}", item.ItemID.ToString());

        bool isOwned = Relics.IsOwned(item);
        ShowOwned(isOwned);
        if (isOwned) ShowProgress(item);
    }

    static void ShowGrade(SceneObject parent, EItemGrade grade)
    {
        foreach (var child in parent) child.Active = child.Name == grade.ToString();
    }

    void ShowOwned(bool isOwned)
    {
        notMine.Active = !isOwned;
        level.Object.Active = amount.Object.Active = gradeOutlines.Active = isOwned;
        if (!isOwned) amountSlider.Object.Active = amountSliderFull.Object.Active = false;
        showcase.Alpha = isOwned ? 1 : notMineAlpha;
        UISystem.MakeGrayscale(image.Object, !isOwned);
        UISystem.MakeGrayscale(dome, !isOwned);
    }

    void ShowProgress(DB_Item item)
    {
        level.SetKeyFormat("레벨단순", item.GetLevel());
        UpdateRelicCounter(item, amountSlider, amount);
        bool isFull = amountSlider.Value >= 1;
        amountSlider.Object.Active = !isFull;
        amountSliderFull.Object.Active = isFull;
    }

    public static void UpdateRelicCounter(DB_Item item, Bar slider, Text text)
    {
        long held = Relics.Duplicates(item);
        long needed = item.GetReicLevelupExtraCount();
        bool isAtTop = Relics.IsAtTop(item);
        slider.Value = isAtTop ? 1 : (float)held / needed;
        text.SetKeyArgs(isAtTop ? new("최대") : LocalizedKeyArgs.FromString($"{held}/{needed}"));
    }

    [Bindable]
    public void OnClick()
    {
        if (itemData is not null) UISystem.Instance.Show<UIPopup_ItemRelic>()?.SetData(itemData);
    }
}
