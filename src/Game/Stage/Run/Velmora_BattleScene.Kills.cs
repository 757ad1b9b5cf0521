using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

// What a death brings: drops, mana, and a count for the server.
public sealed partial class Velmora_BattleScene
{
    /// <summary>
    /// The mana that the hero gets for a kill, before his bonus: for a common foe, an elite and a boss.
    /// </summary>
    [Authored] public float manaOfFoe = 5, manaOfElite = 10, manaOfBoss = 100;

    void OnUnitDie(GameEventSystem.EventInfo? info)
    {
        var dead = ((UnitDieEventInfo)info!).entity;
        if (myUnit is not { } hero) return;
        if (dead == hero) OnHeroDie(hero);
        else if (dead.team != hero.team && !dead.IsDynamicSpawnEntity) OnKill(dead, hero);
    }

    void OnHeroDie(Unit hero)
    {
        if (heroChange.IsOngoing) Run(FallOnceChanged(hero));
        else if (battleState == BattleState.ePlayGame) ruleAsset.OnPlayerDie(hero, ProcessFail);
    }

    /// <summary>
    /// Handles the hero's fall once the server has heard of the change that brought him. Until then he still counts as
    /// the next of the reserves there.
    /// </summary>
    IEnumerator<Wait?> FallOnceChanged(Unit hero)
    {
        while (heroChange.IsOngoing) yield return null;
        OnHeroDie(hero);
    }

    /// <summary>
    /// Counts a beaten foe and makes its drops. Foes that fall after the stage's report bring nothing, since the server
    /// would never hear of it.
    /// </summary>
    void OnKill(Entity dead, Unit hero)
    {
        if (battleState is not (BattleState.ePlayGame or BattleState.eWin)) return;
        drops.CreateDropEff(dead, ruleAsset);
        GainKillMP(hero, dead.monsterGrade);

        var counts = PlayData.stageData;
        if (dead.monsterGrade == MonsterGrade.eBoss) counts.bossKillCount++;
        else if (dead.monsterGrade == MonsterGrade.eElite) counts.eliteKillCount++;
        else counts.normalKillCount++;
    }

    /// <summary>Credits what a drop is worth, unless the run's end has been reported already.</summary>
    void OnDropCollected(StageLoot.Share share)
    {
        if (myUnit is { } hero && !endReport.IsSent) levels.Gain(share, hero);
    }

    void GainKillMP(Unit hero, MonsterGrade grade)
    {
        float mana = grade switch
        {
            MonsterGrade.eBoss => manaOfBoss,
            MonsterGrade.eElite => manaOfElite,
            _ => manaOfFoe,
        };
        hero.statManager.ChangeMP(mana * (1 + hero.statManager.finalStat.mp_recovery_ratio));
        if (grade == MonsterGrade.eBoss) hero.compEmoticon?.Play("BossKill");
    }
}
