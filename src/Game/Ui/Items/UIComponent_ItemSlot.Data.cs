using Velmora.Data;

namespace Velmora.Ui;

public sealed partial class UIComponent_ItemSlot
{
    /// <summary>What a slot shows: an item, a talent or a reward.</summary>
    public sealed class SlotData
    {
        public DB_Item? itemData;
        public DB_AbilityData? abilityData;
        public RewardData? rewardData;

        public bool IsEmpty => itemData is null && abilityData is null && rewardData is null;
    }

    /// <summary>A reward that is not an item yet.</summary>
    public sealed class RewardData : IToolTipData
    {
        public required RewardInfo rewardInfo;
        public long rewardCount;

        public LocalizedKeyArgs GetName() => new(rewardInfo.nameKey);
        public LocalizedKeyArgs GetDesc() => new(rewardInfo.descKey);
        public Sprite? GetIcon() => null;
    }

    /// <summary>The frame of a grade.</summary>
    [ContentKind]
    public sealed class ItemGradeUI
    {
        [Authored] public EItemGrade ItemGrade;
        [Authored] public Sprite? frame;
    }

    /// <summary>A place for one of the abilities that an item's grade brings.</summary>
    [ContentKind]
    public sealed class ItemAbilityIcon
    {
        [Authored] public SceneObject container = null!;
        [Authored] public Image icon = null!;

        /// <summary>The ground of skills that a double tap uses.</summary>
        [Authored] public SceneObject? bg;

        /// <summary>The effect that is played when the ability is revealed.</summary>
        [Authored] public SceneObject? fx;
    }
}
