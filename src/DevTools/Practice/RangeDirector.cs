using Velmora.Battle;
using Velmora.Data;
using Velmora.Stage;

namespace Velmora.Practice;

/// <summary>Plays the planned fight again and again, with camera, music and entrances.</summary>
public sealed class RangeDirector : Component
{
    const string BossMusic = "Resources/Audio/BGM_BossTheme_0001";

    /// <summary>Seconds between the end of a fight and the next, and the most that an entrance may take.</summary>
    const float Breather = 2, LongestEntrance = 6;

    [Authored] public BattleRange range = null!;
    [Authored] public EntityFlowCamera camera = null!;

    public FightPlan Plan => field ??= FightPlan.Opening();

    /// <summary>Leaves a test or a figure alone that has begun a fight of its own.</summary>
    protected override void OnStarted()
    {
        if (BattleMap.instance is null) Fight();
    }

    public void Fight()
    {
        StopRoutines();
        var (hero, foes) = range.Begin(Plan);
        var look = BattleMap.instance!.look!;
        bool hasBoss = foes.Exists(foe => foe.monsterGrade == MonsterGrade.eBoss);
        camera.Init(hero, look.layout);
        AudioSystem.Instance?.PlayMusic(hasBoss ? BossMusic : look.music, immediate: false);
        Run(Direct(hero, foes));
    }

    IEnumerator<Wait?> Direct(Unit hero, List<Unit> foes)
    {
        var entering = foes.FindAll(foe => foe.skillManager.bossDirectingSkill is not null);
        if (entering.Count > 0)
        {
            range.ShowsBoss = true;
            camera.ChangeTargetEntity(entering[0]);
            foreach (var boss in entering) boss.skillManager.ExcuteBossDirectingSkill();
            double latest = Clock.GameTime + LongestEntrance;
            while (Clock.GameTime < latest && entering.Exists(IsPerforming)) yield return null;
            camera.ChangeTargetEntity(hero);
            range.ShowsBoss = false;
        }

        // Without foes the hero may walk about for as long as he likes.
        while (Entity.IsActiveEntity(hero) && (foes.Count == 0 || Entity.HasActiveMonsters())) yield return null;
        yield return Wait.Seconds(Breather);
        Fight();
    }

    static bool IsPerforming(Unit boss) =>
        boss is { IsOn: true, IsDead: false } && !boss.currentState.IsWalkOrIdle();
}
