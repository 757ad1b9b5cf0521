using Velmora.Data;

namespace Velmora.Ui;

/// <summary>The top of a window about one item: picture, name, grade, and its level or its amount.</summary>
public sealed class ItemHead : UiComponent
{
    [Authored] public UIComponent_ItemSlot icon = null!;
    [Authored] public Text itemName = null!, grade = null!, level = null!;

    /// <summary>The bar that shows how far the item is on its way to the highest level.</summary>
    [Authored] public Bar levelBar = null!;

    /// <summary>The effect of a level-up, which switches itself off.</summary>
    [Authored] public SceneObject fxEnchant = null!;

    /// <summary>The tweens that are played with the effect of a level-up.</summary>
    [Authored] public List<Tween> pops = [];

    DB_Item? shown;

    public void Show(DB_Item item)
    {
        icon.showAmount = icon.showTooltip = false;
        icon.showGuideLevelUp = icon.showGuideEquip = icon.showGuideGradeUp = false;
        icon.SetData(item);
        itemName.SetKeyArgs(item.GetName());
        grade.SetKeyArgs(ItemInfoManager.GradeAndWearer(item));
        itemName.Colour = grade.Colour = ItemInfoManager.GetGradeColorOnNight(item.ItemGrade);

        bool hasLevels = item.info?.ItemType is EItemType.eEquip or EItemType.eRune or EItemType.eRelic;
        if (hasLevels) level.SetKeyFormat("레벨표시", item.GetLevel(), item.maxLevel);
        else level.SetKeyFormat("수량표시", item.ItemCount);
        levelBar.Object.Active = hasLevels;
        levelBar.Value = (float)item.GetLevel() / item.maxLevel;
        if (!item.IsSameAs(shown)) levelBar.Finish();
        shown = item;
    }

    /// <summary>Lets the picture jump and sparks fly, because the item has gained something.</summary>
    public void Celebrate()
    {
        fxEnchant.Reactivate();
        foreach (var pop in pops) pop.Restart();
    }
}
