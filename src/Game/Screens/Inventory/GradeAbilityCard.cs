using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>What one grade adds to an item: the ability that was rolled, or what kind it will be.</summary>
public sealed class GradeAbilityCard : UiComponent
{
    [Authored] public Image chip = null!;
    [Authored] public Text grade = null!, ability = null!;

    /// <summary>The lock that is shown until the item has the level at which the ability works.</summary>
    [Authored] public SceneObject goLock = null!;
    [Authored] public Text openLevel = null!;

    /// <summary>The colour of the chip of an ability that does not work yet.</summary>
    [Authored] public Colour lockedChip = Colour.White;

    /// <summary>The item's grades that have an ability, rolled or not.</summary>
    public static List<EItemGrade> GradesOf(DB_Item item) =>
        [.. Enum.GetValues<EItemGrade>().Where(grade =>
            grade <= item.ItemGrade && (Rolled(item, grade) is not null || Promise(item, grade).Count > 0))];

    public void Show(DB_Item item, EItemGrade ofGrade)
    {
        var rolled = Rolled(item, ofGrade);
        grade.SetKeyArgs(rolled is null ? LocalizedKeyArgs.FromString("?") : LocalizedKeyArgs.FromEnum(ofGrade));
        ability.SetKeyArgs(rolled?.Detail() ?? new(Promise(item, ofGrade)));

        bool isLocked = rolled?.IsEnable(item) == false;
        goLock.Active = isLocked;
        openLevel.SetKeyFormat("레벨.숫자", rolled?.GetOpenItemLevel());
        chip.Colour = isLocked ? lockedChip : ItemInfoManager.GetGradeColorOnPaper(ofGrade);
        ability.Colour = isLocked ? TextColours.NoteOnPaper : TextColours.Ink;
    }

    static ItemGradeAbilityData? Rolled(DB_Item item, EItemGrade grade) =>
        item.gradeAbility.Find(rolled => rolled.Grade == grade);

    /// <summary>The line that tells what the grade would roll, if it rolls anything.</summary>
    static List<LocalizedKeyArgs> Promise(DB_Item item, EItemGrade grade)
    {
        var lines = new List<LocalizedKeyArgs>();
        if (item.info is { ItemType: EItemType.eEquip } info)
            ItemInfoManager.GetSpecialAttrs(info.ID, info.EquipCharacter, info.EquipType, grade, lines);
        return lines;
    }
}
