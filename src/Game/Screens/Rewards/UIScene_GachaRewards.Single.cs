using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The view that shows a single item.
public sealed partial class UIScene_GachaRewards
{
    const string Entrance = "ShowUp";

    [Authored] public UIComponent_ItemSlot singleDisplayIcon = null!;
    [Authored] public Text singleDisplayText = null!, singleDisplayGrade = null!, singleDisplayDesc = null!;
    [Authored] public Text singleDisplayStat = null!, singleDisplayAbility = null!;
    [Authored] public SceneObject attrStatRoot = null!, attrAbilityRoot = null!;

    /// <summary>The animator that plays "ShowUp" for each item.</summary>
    [Authored] public Animator singleDisplayAnim = null!;

    /// <summary>The rotating rays behind items of grade raysFrom and above, in the grade's colour.</summary>
    [Authored] public Image rays = null!;

    /// <summary>The lowest grade of items that have rays behind them.</summary>
    [Authored] public EItemGrade raysFrom = EItemGrade.eUnique;

    /// <summary>The sounds of an item, and of one with rays.</summary>
    [Authored] public AudioInstance audioSingleItem = null!, audioFineItem = null!;

    void ShowSingle(DB_Item item)
    {
        singleDisplayRoot.Active = true;
        gridDisplayRoot.Active = false;
        singleDisplayIcon.showAmount = true;
        singleDisplayIcon.showLevel = true;
        singleDisplayIcon.SetData(item);
        singleDisplayIcon.SetEnableClick(false);      // a tap goes on to the next item, and opens no tooltip
        singleDisplayText.SetKeyArgs(item.GetName());
        singleDisplayGrade.SetKeyArgs(ItemInfoManager.GradeAndWearer(item));
        singleDisplayText.Colour = singleDisplayGrade.Colour = ItemInfoManager.GetGradeColorOnNight(item.ItemGrade);
        singleDisplayDesc.SetKeyArgs(Describe(item));
        singleDisplayDesc.Object.Active = item.info?.ItemType != EItemType.ePlayTicket;
        ShowAttributes(item);

        bool isFine = item.ItemGrade >= raysFrom;
        rays.Object.Active = isFine;
        rays.Colour = ItemInfoManager.GetGradeColor(item.ItemGrade) with { A = rays.Colour.A };
        singleDisplayAnim.Play(Entrance);
        AudioInstance.Play2D(isFine ? audioFineItem : audioSingleItem);
    }

    /// <summary>
    /// The text below an item. For a time box it says where that sleeps, since it does not lie in the bag.
    /// </summary>
    static LocalizedKeyArgs Describe(DB_Item item)
    {
        if (item.info?.ItemType != EItemType.eTimeRewardBox) return item.GetDesc();
        return new([item.GetDesc(), new("TimeBox_Where", new LocalizedKeyArgs("UI_LOBBY_RANK"))]);
    }

    /// <summary>Shows what an item does, but its abilities only if it has stats.</summary>
    void ShowAttributes(DB_Item item)
    {
        List<LocalizedKeyArgs> stats = [], abilities = [];
        if (item.info?.ItemType == EItemType.eRelic) stats.AddRange(ItemInfoManager.StatToKeyArgs(item.GetStats()));
        else ItemInfoManager.ItemStatString(item, stats);
        if (stats.Count > 0) ItemInfoManager.GetSpecialAttrs(item, abilities, ItemInfoManager.GetGradeColorOnNight);
        Show(attrStatRoot, singleDisplayStat, stats);
        Show(attrAbilityRoot, singleDisplayAbility, abilities);
    }

    static void Show(SceneObject root, Text text, List<LocalizedKeyArgs> lines)
    {
        root.Active = lines.Count > 0;
        if (lines.Count > 0) text.SetListKeyArgs(lines);
    }
}
