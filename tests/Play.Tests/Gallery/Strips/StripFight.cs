/*
 * Turns a strip's description into a running fight in an arena that the caller supplies. The
 * constructor begins the stage with the strip's seed and places the hero and the foes; if the
 * strip names a skill, it also makes everyone passive and uses that skill at once. From then on
 * the caller drives the fight with Step, which runs the acts that are due and then plays one
 * frame. Acts are handed the fight itself, so they can call Walk and Use on it.
 */
using Velmora.Battle.Tests;
using Velmora.Practice;

namespace Velmora.Play.Tests.Strips;

/// <summary>A strip's fight, played frame by frame. The same strip always gives the same fight.</summary>
public sealed class StripFight
{
    public const int FramesASecond = 60;

    /// <summary>Seconds before the start, in which the units find each other.</summary>
    const float Settling = 0.1f;

    readonly Arena arena;
    /// <summary>
    /// Sorted by time, because Step looks only at the head. The sort is stable, so acts of the same
    /// time keep the strip's order.
    /// </summary>
    readonly Queue<(float Time, Action<StripFight> Act)> acts;

    public StripFight(Arena arena, Strip strip)
    {
        this.arena = arena;
        acts = new(strip.Then.OrderBy(act => act.Time));
        arena.Range.Begin(strip.Stage, strip.Seed);
        Hero = AddHero(strip);
        Foes = [.. strip.Foes.Select(AddFoe)];
        foreach (var foe in Foes) foe.Look(Hero.Position);

        bool showsOneSkill = strip.Skill != "";
        if (showsOneSkill || strip.HeroRests) Hero.Passive();
        if (!showsOneSkill) return;
        foreach (var foe in Foes) foe.Passive();
        // These 0.1 seconds are not counted in Frame, so the skill is used at frame 0.
        arena.Play(Settling);
        Use(strip.Skill, strip.Aim);
    }

    public Unit Hero { get; }
    public List<Unit> Foes { get; }

    /// <summary>The number of frames that have been played.</summary>
    public int Frame { get; private set; }

    /// <summary>
    /// Acts run before the frame is played: one at 0.5 s is due when Frame is 30, as 0.5 * 60 &lt;=
    /// 30. Several due acts run in the same step.
    /// </summary>
    public void Step()
    {
        while (acts.TryPeek(out var next) && next.Time * FramesASecond <= Frame) acts.Dequeue().Act(this);
        arena.Play(1f / FramesASecond);
        Frame++;
    }

    /// <summary>Lets the hero walk to that place.</summary>
    public void Walk(float x, float z) => Hero.moveBehaviour.MoveTo(EMoveType.eForceMove, new(x, 0, z));

    /// <summary>Lets the hero or the first foe, whoever has the skill, use it at the other.</summary>
    public void Use(string skillName, (float X, float Z)? aim = null)
    {
        // The hero is asked first, so he is the user if both have the skill.
        var user = Foes.Take(1).Prepend(Hero).FirstOrDefault(unit => Find(unit) is not null)
            ?? throw new ArgumentException($"Neither the hero nor the first foe has a skill \"{skillName}\"");
        var skill = Find(user)!;
        var opponent = user == Hero ? Foes.FirstOrDefault() : Hero;
        var place = aim is var (x, z) ? new Vector3(x, 0, z) : opponent?.Position ?? Vector3.Zero;

        user.target = opponent;
        var result = skill == user.skillManager.bossDirectingSkill
            ? user.skillManager.ExcuteBossDirectingSkill()
            : user.skillManager.ExcuteSkill(skill, opponent, place);
        if (!result.ToBoolean()) throw new InvalidOperationException($"{skillName} was refused: {result}");

        BattleSkillAsset? Find(Unit unit) => RangeContent.SkillsOf(unit).FirstOrDefault(
            one => one.Name == skillName || (unit.IsMonster && one.skill.animationName == skillName));
    }

    Unit AddHero(Strip strip)
    {
        var hero = arena.Hero(strip.Hero, strip.HeroAt.X, strip.HeroAt.Z);
        foreach (var ability in strip.Abilities.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // "name:3" gives level 3, and a name alone gives level 1.
            var (name, level) = ability.Split(':') is [var one, var number] ? (one, int.Parse(number)) : (ability, 1);
            BattleRange.Give(hero, BattleRange.FindAbility(name), level);
        }
        if (strip.HeroHealth < 1) hero.statManager.SetHP(strip.HeroHealth * hero.statManager.MaxHP);
        if (strip.Pet == "") return hero;
        arena.Range.AddPet(RangeContent.Pets().Single(pet => RangeContent.NameOf(pet) == strip.Pet), hero);
        return hero;
    }

    Unit AddFoe(StripFoe wanted)
    {
        // The order of the cases matters: a stat name wins over Hp, and a foe with neither becomes
        // a dummy.
        var foe = wanted switch
        {
            { StatName: not "" } => arena.Foe(wanted.StatName, wanted.X, wanted.Z),
            { Hp: > 0 } => arena.Foe(x: wanted.X, z: wanted.Z).Passive().With(stat => stat.hp = wanted.Hp),
            _ => arena.Dummy(wanted.X, wanted.Z),
        };
        if (wanted.Health < 1) foe.statManager.SetHP(wanted.Health * foe.statManager.MaxHP);
        return foe;
    }
}
