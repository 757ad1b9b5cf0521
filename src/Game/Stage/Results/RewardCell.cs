using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>A reward in a grid. It pops up with a sound; unique and legendary ones also shine.</summary>
public sealed class RewardCell : Component
{
    [Authored] public UIComponent_ItemSlot slot = null!;

    /// <summary>The light that is shown behind unique and legendary items.</summary>
    [Authored] public SceneObject? shine;

    [Authored] public AudioInstance? sound, soundUnique, soundLegend;

    public void Show(DB_Item item)
    {
        slot.showAmount = true;
        slot.showGuideLevelUp = false;
        slot.showGuideEquip = false;
        slot.showGuideGradeUp = false;
        slot.SetData(item);
        shine.SetVisible(item.ItemGrade is EItemGrade.eUnique or EItemGrade.eLegend);
        AudioSystem.PlayAudio(item.ItemGrade switch
        {
            EItemGrade.eUnique => soundUnique,
            EItemGrade.eLegend => soundLegend,
            _ => sound,
        });
    }

    public void ShowAbilities(bool immediate) => slot.ShowItemAbility(immediate, showRealIcon: true);
}
