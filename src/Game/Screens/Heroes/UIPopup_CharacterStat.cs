using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The stat sheet: all of a hero's stats that are not zero.</summary>
public sealed class UIPopup_CharacterStat : UIPopup
{
    /// <summary>A short list is padded with empty lines.</summary>
    const int FewestCells = 15;

    [Authored] public GridGroup grid = null!;
    [Authored] public UIComponent_SingleStat cell = null!;

    /// <summary>The hero's level and name.</summary>
    [Authored] public Text text_Char = null!;

    public StatInfo? charStat { get; private set; }

    public void SetData(StatInfo statInfo, DB_Character charData)
    {
        charStat = statInfo;
        text_Char.SetKeyFormat("캐릭터레벨_이름", charData.GetLevel(), LocalizedKeyArgs.FromEnum(charData.characterType));
        grid.Object.DestoryAllChildren(recycle: false);
        int count = 0;
        for (var stat = EStatCategory.eHP; stat < EStatCategory.eEnd; stat++)
            if (statInfo.GetStat(stat) is not 0 and var value) Add(stat, value, count++);
        while (count < FewestCells) Add(EStatCategory.eEnd, 0, count++);
    }

    void Add(EStatCategory stat, float value, int number)
    {
        var made = cell.Spawn(grid.Object);
        made.SetData(stat, value);
        made.SetStripe(number % 2 == 1);
    }
}
