namespace Velmora.Data;

/// <summary>
/// The grades' colours for one background, such as <see cref="ItemInfoManager.GetGradeColorOnPaper"/>.
/// </summary>
public delegate Colour GradePalette(EItemGrade grade);

// The colours of the grades.
public sealed partial class ItemInfoManager
{
    public static readonly Colour
        colorNormal = Colour.FromBytes(227, 227, 227),
        colorMagic = Colour.FromBytes(16, 200, 50),
        colorRare = Colour.FromBytes(1, 114, 255),
        colorUnique = Colour.FromBytes(186, 84, 254),
        colorLegend = Colour.FromBytes(251, 208, 52);

    public static Colour GetGradeColor(EItemGrade grade) => grade switch
    {
        EItemGrade.eMagic => colorMagic,
        EItemGrade.eRare => colorRare,
        EItemGrade.eUnique => colorUnique,
        EItemGrade.eLegend => colorLegend,
        _ => colorNormal,
    };

    /// <summary>A grade's colour for texts on a light ground, where the usual one could not be read.</summary>
    public static Colour GetGradeColorOnPaper(EItemGrade grade) => grade switch
    {
        EItemGrade.eMagic => Colour.FromBytes(31, 128, 56),
        EItemGrade.eRare => Colour.FromBytes(1, 96, 216),
        EItemGrade.eUnique => Colour.FromBytes(138, 43, 216),
        EItemGrade.eLegend => Colour.FromBytes(168, 100, 0),
        _ => Colour.FromBytes(111, 118, 144),
    };

    /// <summary>A grade's colour for texts on the dark indigo of frames and dimmed screens.</summary>
    public static Colour GetGradeColorOnNight(EItemGrade grade) => grade switch
    {
        EItemGrade.eMagic => Colour.FromBytes(124, 240, 142),
        EItemGrade.eRare => Colour.FromBytes(140, 194, 255),
        EItemGrade.eUnique => Colour.FromBytes(226, 179, 255),
        EItemGrade.eLegend => Colour.FromBytes(255, 220, 94),
        _ => Colour.White,
    };

    /// <summary>A grade's colour as RRGGBB, for a colour tag in a text; for paper unless a palette is given.</summary>
    internal static string GradeColourCode(EItemGrade grade, GradePalette? palette = null) =>
        (palette ?? GetGradeColorOnPaper)(grade).ToString()[1..];

    /// <summary>The item's name in the colour of its grade, for a text on paper.</summary>
    public static string GetColorItemName(ItemInfo info_, EItemGrade grade) =>
        $"<color=#{GradeColourCode(grade, GetGradeColorOnPaper)}>{info_.nameKey.FromTable()}</color>";

    public static string GetColorItemName(DB_Item itemData_) =>
        itemData_.info is { } info ? GetColorItemName(info, itemData_.ItemGrade) : "";
}
