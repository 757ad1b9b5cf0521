using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Screens;

/// <summary>What a talent does, and what its next level adds. Level 0 shows what the first brings.</summary>
public sealed class TalentEffect : UiComponent
{
    [Authored] public Text desc = null!, descNextLevel = null!;

    /// <summary>The green arrow with the gain of the next level.</summary>
    [Authored] public SceneObject goNextLevel = null!;

    /// <summary>Seconds in which the numbers count up after a raise.</summary>
    [Authored] public float countTime = 0.6f;

    StatInfo? stats, gainOfLevel;

    /// <summary>How far the numbers have counted up, from 0 to 1.</summary>
    float counted = 1;

    public void Show(AbilityInfo talent, int level)
    {
        var asset = talent.LoadAsset<SkillAssetRoot>();
        bool hasNext = level > 0 && level < talent.maxLevel;
        goNextLevel.Active = hasNext && asset is PassiveSkillAsset_AddBuff;
        if (asset is PassiveSkillAsset_AddBuff buffs) ShowStats(buffs, level);
        else if (asset is not null) desc.SetKeyArgs(asset.Tooltip(Math.Max(1, level), hasNext));
    }

    /// <summary>Shows the stats at the level. The talent's description would tell only what each level adds.</summary>
    void ShowStats(PassiveSkillAsset_AddBuff buffs, int level)
    {
        stats = StatsAt(buffs, Math.Max(1, level));
        gainOfLevel = level > 1 ? Difference(stats, StatsAt(buffs, level - 1)) : null;
        ShowCount();
        if (!goNextLevel.Active) return;

        // Stats that grow alike share one number.
        var gains = StatChange.Between(stats, StatsAt(buffs, level + 1)).FindAll(static stat => stat.IsChanged);
        descNextLevel.Content = string.Join("  ", gains.Select(static stat => stat.GainText).Distinct());
    }

    static StatInfo StatsAt(PassiveSkillAsset_AddBuff buffs, int level)
    {
        var sum = new StatInfo();
        buffs.ExtractBuffStat(level, sum);
        return sum;
    }

    static StatInfo Difference(StatInfo higher, StatInfo lower, float shareOfLower = 1)
    {
        var difference = higher.Clone();
        difference.Add(lower, -shareOfLower);
        return difference;
    }

    /// <summary>Counts from the level before to the one that is shown.</summary>
    public void CountUp() => counted = 0;

    protected override void OnFrame()
    {
        if (counted >= 1) return;
        counted = MathF.Min(1, counted + Clock.UnscaledFrameTime / countTime);
        ShowCount();
    }

    void ShowCount()
    {
        if (stats is null) return;
        var shown = gainOfLevel is null ? stats : Difference(stats, gainOfLevel, 1 - Ease.CubicOut.At(counted));
        desc.SetKeyArgs(shown.Tooltip());
    }
}
