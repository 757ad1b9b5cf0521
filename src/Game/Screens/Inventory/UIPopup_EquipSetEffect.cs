using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The table of all set bonuses, with those lit that the current hero's equipment earns.</summary>
public sealed class UIPopup_EquipSetEffect : UIPopup
{
    const int LevelStep = 10;

    /// <summary>
    /// The cells for the first, second and third set of a level. Each row has those for the levels 10, 20, 30 and 40.
    /// </summary>
    [Authored] public List<SetEffectCell> _Row0 = [], _Row1 = [], _Row2 = [];

    /// <summary>The heads of the columns.</summary>
    [Authored] public List<Text> textLevels = [];

    /// <summary>The sum of all bonuses that the hero has.</summary>
    [Authored] public Text textTotal = null!;

    /// <summary>What these sets give together.</summary>
    public static LocalizedKeyArgs BonusOf(List<StatInfo.EnchantSetData> sets) =>
        LocalizedKeyArgs.FromString($"ATK +{StatInfo.CaclEnchantSetAblity(sets).ATK_P}");

    static int LevelOf(int column) => LevelStep * (column + 1);

    protected override void OnCreated()
    {
        var earned = StatInfo.GetEnchantSetEffect(GameDataManager.Instance.curCharacterEquipItems);
        List<SetEffectCell>[] rows = [_Row0, _Row1, _Row2];
        foreach (var (index, row) in rows.Index())
            foreach (var (column, cell) in row.Index())
            {
                var set = new StatInfo.EnchantSetData(LevelOf(column), index);
                cell.Show(BonusOf([set]), earned.Contains(set));
            }
        foreach (var (column, head) in textLevels.Index()) head.SetKeyFormat("레벨.숫자", LevelOf(column));
        textTotal.SetKeyArgs(earned.Count > 0 ? BonusOf(earned) : new("UI_SET_NONE"));
    }
}
