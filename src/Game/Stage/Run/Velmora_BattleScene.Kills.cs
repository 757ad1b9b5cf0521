using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

// What a death brings: drops, mana, and a count for the server.
public sealed partial class Velmora_BattleScene
{
    /// <summary>
    /// The mana that the hero gets for a kill, before his bonus: for a common foe, an elite and a boss.
    /// </summary>
    [Authored] public float manaOfFoe = 5, manaOfElite = 10, manaOfBoss = 100;

    /// <summary>
    /// Counts a death at once, so that the program can be closed a moment later: a win stays, and so does a fall.
    /// </summary>
    void OnFall(EntityDeath death)
    {
        if (battleState != BattleState.ePlayGame || myUnit is not { } hero) return;
        var dead = death.Entity;
        if (dead == hero) ClientSession.Instance.Send_DIE_NOT();
        else if (dead.team != hero.team && !dead.IsDynamicSpawnEntity) OnKill(dead, hero);
    }

    /// <summary>Shows what follows a death when the body lies still.</summary>
    void OnUnitDie(GameEventSystem.EventInfo? info)
    {
        var dead = ((UnitDieEventInfo)info!).entity;
        if (myUnit is { } hero && dead == hero) OnHeroDie(hero);
        else drops.TossDropsOf(dead);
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

    /// <summary>Counts a beaten foe, and decides what it drops.</summary>
    void OnKill(Entity dead, Unit hero)
    {
        drops.CreateDropEff(dead, ruleAsset);
        GainKillMP(hero, dead.monsterGrade);

        var counts = PlayData.stageData;
        if (dead.monsterGrade == MonsterGrade.eBoss) counts.bossKillCount++;
        else if (dead.monsterGrade == MonsterGrade.eElite) counts.eliteKillCount++;
        else counts.normalKillCount++;
    }

    /// <summary>Credits what a drop is worth, unless the run's end has been reported already.</summary>
    void OnDropCredited(StageLoot.Share share)
    {
        if (myUnit is { } hero && !endReport.IsSent) levels.Gain(share, hero);
    }

    void OnDropArrived()
    {
        if (myUnit is { } hero) levels.ShowLevelUps(hero, drops.ExpOnItsWay);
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
