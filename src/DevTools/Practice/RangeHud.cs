/*
 * Hands units, messages and banners on to the battle's widgets, and keeps the account for the boss
 * bar itself. Bosses that come while the rate is above zero share one bar: AddUnit sums their full
 * health, and OnFrame shows the first of them with the rate of the whole group.
 */
using Velmora.Battle;
using Velmora.Data;
using Velmora.Stage;

namespace Velmora.Practice;

/// <summary>The range's interface, put together from the battle's own widgets.</summary>
public sealed class RangeHud : Component, IBattleHud
{
    [Authored] public UI_Battle_Canvas bars = null!;
    [Authored] public BossBar bossBar = null!;
    [Authored] public UIComponent_HUD_CharMana mana = null!;
    [Authored] public Velmora_HUD_SystemMessage systemMsg = null!;
    [Authored] public SkillBanner banner = null!;

    readonly List<Entity> bosses = [];
    float sumBossHP;

    /// <summary>Shows the hero's bars and skills. Call it once he has his skills.</summary>
    public void SetPlayer(Unit hero, UnitInfo row)
    {
        mana.SetOwner(hero);
        banner.SetPlayer(hero, row);
    }

    public void AddUnit(Unit unit)
    {
        bars.AddUnit(unit);
        if (!unit.IsMonster || unit.monsterGrade != MonsterGrade.eBoss) return;
        // Forget a spent group before the new boss is added. After bosses of 100 and 300, one of
        // 200 would otherwise make the sum 600, and his health would be measured against that.
        if (BossBar.RateOf(bosses, sumBossHP) == 0) ForgetBosses();
        bosses.Add(unit);
        sumBossHP += unit.statManager.MaxHP;
    }

    void ForgetBosses()
    {
        bosses.Clear();
        sumBossHP = 0;
        bossBar.Show(null, 0);
    }

    protected override void OnFrame() => bossBar.Show(bosses.GetAt(0), BossBar.RateOf(bosses, sumBossHP));

    public void AddNewMsg(LocalizedKeyArgs message, bool removeOldMsg) => systemMsg.AddNewMsg(message, removeOldMsg);

    public void ShowCharActiveSkillUI(float showTime) => banner.ShowCharActiveSkillUI(showTime);
}
