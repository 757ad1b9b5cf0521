using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>What a potion is for: the hero's experience, and what his next level brings.</summary>
public sealed class UIComponent_ExpScroll : UiComponent
{
    [Authored] public UIComponent_ExpSlider expSlider = null!;
    [Authored] public Text textCurLevel = null!, textNextLevel = null!;

    /// <summary>The layout that holds a row for each stat that grows.</summary>
    [Authored] public LayoutGroup contents = null!;
    [Authored] public UIComponent_StatUpgrade rowTemplate = null!;

    public DB_Character? charData { get; private set; }

    /// <param name="character">The current hero.</param>
    public void SetData(DB_Character character)
    {
        charData = character;
        int level = character.GetLevel();
        textCurLevel.SetKeyFormat("레벨.숫자", level);
        textNextLevel.SetKeyArgs(character.IsMaxLevel ? new("인게임레벨.최대") : new("레벨.숫자", level + 1));
        contents.Rebuild(rowTemplate.Object, character.IsMaxLevel ? [] : GrowthOf(character), Fill);
    }

    static List<StatChange> GrowthOf(DB_Character hero)
    {
        var now = HeroStats.curCharFinalStat;
        var next = now.Clone();
        next.Add(GameInfoManager.Instance.unitStat.FindByStringKey($"{hero.characterType}_Lv"), 1);
        return StatChange.Between(WithBonuses(now), WithBonuses(next)).FindAll(stat => stat.IsChanged);
    }

    /// <summary>A hero's stats with health and attack as the lobby shows them, and as he has them in a fight.</summary>
    static StatInfo WithBonuses(StatInfo stats)
    {
        stats.hp = stats.MAX_HP;
        stats.atk_p = stats.ATK_P;
        stats.atk_m = stats.ATK_M;
        return stats;
    }

    static void Fill(SceneObject row, StatChange stat) =>
        row.Get<UIComponent_StatUpgrade>()!.SetData(StringManager.GetEnumKey(stat.Kind), stat.NowText, stat.ThenText);
}
