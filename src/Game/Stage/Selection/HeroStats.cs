using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A hero's stats as menus show them.</summary>
public static class HeroStats
{
    /// <summary>
    /// The current hero's stats from level, equipment, runes, relics and talents. They are summed up at each reading.
    /// </summary>
    public static StatInfo curCharFinalStat
    {
        get
        {
            var game = GameDataManager.Instance;
            var sum = game.data.GetCharFinalStat_Default(game.currentChar);
            foreach (var talent in game.data.account.ability.abilities) AddTalent(talent, sum);
            return sum;
        }
    }

    static void AddTalent(DB_AbilityData talent, StatInfo sum)
    {
        if (talent is not { AbilltyLevel: > 0, info: { HeroType: EHeroType.eAccount, IsStartSkill: false } row })
            return;
        row.LoadAsset<PassiveSkillAsset>()?.ExtractBuffStat(talent.AbilltyLevel, sum);
    }
}
