using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Stats on paper, a row each: icon, name, value, and what the next step would add.</summary>
public sealed class StatLines : UiComponent
{
    [Authored] public LayoutGroup rows = null!;
    [Authored] public StatLine rowTemplate = null!;

    /// <param name="counts">
    /// The stats are newer values of those that are shown already: what has risen pops and counts up.
    /// </param>
    public void Show(List<StatChange> stats, bool counts = false)
    {
        // A row stays with its kind of stat, so that it can count on from the value it shows.
        var shown = rows.Rebuild(rowTemplate.Object, stats.ConvertAll(stat => stat.Kind));
        bool hasGains = stats.Exists(stat => stat.IsChanged);
        for (int i = 0; i < shown.Count; i++)
        {
            var row = shown[i].Get<StatLine>()!;
            row.Show(stats[i], counts, hasGains);
            row.divider.Active = i < shown.Count - 1;
        }
    }
}
