using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The stat sheet: the hero with his attack and health, and all of his stats that are not zero.</summary>
public sealed class UIPopup_CharacterStat : UIPopup
{
    /// <summary>The least number of cells. A short list is padded with blank places.</summary>
    const int FewestCells = 15;

    [Authored] public GridGroup grid = null!;
    [Authored] public UIComponent_SingleStat cell = null!;
    [Authored] public LobbyEntity lobbyEntity = null!;

    /// <summary>The hero's level and name.</summary>
    [Authored] public Text text_Char = null!;

    /// <summary>The hero's attack and health with bonuses, as the lobby shows them. They count up from 0.</summary>
    [Authored] public CountedText text_Atk = null!, text_HP = null!;

    /// <summary>How attack and health add up, since the list below shows the parts.</summary>
    [Authored] public Text text_AtkSum = null!, text_HPSum = null!;

    public StatInfo? charStat { get; private set; }

    public void SetData(StatInfo statInfo, DB_Character charData)
    {
        charStat = statInfo;
        lobbyEntity.Init(charData);
        text_Char.SetKeyFormat("캐릭터레벨_이름", charData.GetLevel(), LocalizedKeyArgs.FromEnum(charData.characterType));
        CountUp(text_Atk, statInfo.ShownAttack);
        CountUp(text_HP, statInfo.ShownHealth);
        text_AtkSum.Content = Sum(EStatCategory.eAttack_P, EStatCategory.eAttack_P_Ratio);
        text_HPSum.Content = Sum(EStatCategory.eHP, EStatCategory.eHPRatio);

        var stats = statInfo.Present.ToList();
        while (stats.Count < FewestCells) stats.Add((EStatCategory.eEnd, 0));
        grid.Object.DestoryAllChildren(recycle: false);
        foreach (var (kind, value) in stats) cell.Spawn(grid.Object).SetData(kind, value);

        string Sum(EStatCategory part, EStatCategory bonus) =>
            statInfo.GetStat(bonus) == 0 ? "" : $"{Shown(part)} + {Shown(bonus)}";
        string Shown(EStatCategory kind) => StatInfo.ValueToString(kind, statInfo.GetStat(kind));
    }

    static void CountUp(CountedText text, long total)
    {
        text.Jump(0);
        text.Show(total);
    }
}
