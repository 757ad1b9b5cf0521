using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Tells at a glance whether an item beats the worn one, and by how much.</summary>
public sealed class ComparisonCard : UiComponent
{
    /// <summary>The look of the card for one outcome of the comparison.</summary>
    [ContentKind]
    public sealed class Look
    {
        [Authored] public string text = "";
        [Authored] public Colour colour;
        [Authored] public Sprite icon = null!;
    }

    [Authored] public Dictionary<string, Look> looks = [];
    [Authored] public Image banner = null!, verdictIcon = null!;
    [Authored] public Text verdict = null!;
    [Authored] public UIComponent_ItemSlot wornItem = null!;

    /// <summary>The differences between the worn piece and the item as it is now.</summary>
    [Authored] public Text compareNow = null!;

    /// <summary>
    /// The object with the differences at the level that the item can reach; hidden if it has that level already.
    /// </summary>
    [Authored] public SceneObject goLater = null!;
    [Authored] public Text laterCaption = null!, compareAttr = null!;

    /// <param name="comparison">The card is hidden without one, and for two pieces of the same make.</param>
    public void Show(ItemComparison? comparison)
    {
        Object.Active = comparison is { IsOfSameMake: false };
        if (comparison is null) return;
        var look = looks[comparison.Verdict.ToString()];
        banner.Colour = look.colour;
        verdictIcon.Sprite = look.icon;
        verdict.SetKey(look.text);

        wornItem.showLevel = wornItem.showEquiped = true;
        wornItem.showGuideEquip = wornItem.showGuideLevelUp = wornItem.showGuideGradeUp = false;
        wornItem.SetData(comparison.Worn);

        compareNow.SetListKeyArgs(comparison.AtOnce.ConvertAll(Line));
        goLater.Active = comparison.ReachableLevel > comparison.Item.ItemLevel;
        laterCaption.SetKeyFormat("UI_ITEM_COMPARE_LATER", comparison.ReachableLevel);
        compareAttr.SetListKeyArgs(comparison.AtReachableLevel.ConvertAll(Difference));
    }

    static LocalizedKeyArgs Line(StatChange stat) =>
        new("예상변화량", Difference(stat), LocalizedKeyArgs.FromEnum(stat.Kind));

    static LocalizedKeyArgs Difference(StatChange stat) =>
        LocalizedKeyArgs.FromString($"<color={TextColours.OfDifference(stat.Gain)}>{stat.GainText}</color>");
}
