using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>
/// Any hero with any abilities against any foes, steered by a player who mashes the keys. Now and then somebody drops
/// dead, whatever he is doing. All follows from the seed.
/// </summary>
sealed class RandomFight : IDisposable
{
    /// <summary>
    /// Seconds after which an action counts as stuck. No move of a boss lasts so long, nor its opening.
    /// </summary>
    const float LongestAction = 15;

    /// <summary>Seconds that pools, fields and their effects may outlast those who made them.</summary>
    const float LongestAftermath = 25;

    const float Beat = 0.25f;

    static readonly int[] FrameRates = [20, 30, 60, 144];
    static readonly Key[] Keys = [Key.W, Key.A, Key.S, Key.D, Key.Space, Key.E, Key.Digit1, Key.Digit2, Key.Digit3];

    readonly Random dice;
    readonly Arena arena;
    readonly Unit hero;

    public RandomFight(int seed)
    {
        dice = new(seed);
        arena = new(framesASecond: Any(FrameRates));
        var plan = Plan(seed);
        (hero, var foes) = arena.Range.Begin(plan);
        if (OneIn(2)) foes.ForEach(foe => foe.With(stat => stat.hp *= 20));
        if (OneIn(2)) hero.With(stat => stat.hp *= 100);
    }

    FightPlan Plan(int seed)
    {
        var plan = new FightPlan { Seed = seed, Hero = Any(RangeContent.Heroes()), Elites = OneIn(4) };
        plan.Stage = Any(arena.Range.stages).Name;
        plan.Pet = OneIn(3) ? null : Any(RangeContent.Pets());

        var abilities = RangeContent.Abilities(plan.Hero);
        for (int i = dice.Next(40); i > 0; i--)
        {
            var ability = Any(abilities);
            plan.Abilities[ability.ID] = 1 + dice.Next(Math.Max(1, ability.maxLevel));
        }

        var foes = RangeContent.Foes();
        for (int i = 1 + dice.Next(5); i > 0; i--) plan.Foes[Any(foes)] = 1 + dice.Next(2);
        return plan;
    }

    public void Play(float seconds)
    {
        for (float played = 0; played < seconds; played += Beat)
        {
            MashKeys();
            if (OneIn(4)) hero.statManager.SetMP(hero.statManager.MaxMP);
            if (OneIn(30)) KillAnybody();
            arena.Play(Beat);
            Entity.activeEntities.ForEach(Check);
            Assert.All(BattleObject.activeObject,
                thing => Assert.True(float.IsFinite(thing.Position.Length()), thing.Name));
        }
        foreach (var key in Keys) InputFeed.Release(key);
    }

    void MashKeys()
    {
        InputFeed.Move(0, Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle()));
        bool standsStill = OneIn(2);
        foreach (var key in Keys)
        {
            if (!standsStill && OneIn(4)) InputFeed.Press(key);
            else InputFeed.Release(key);
        }
    }

    void KillAnybody()
    {
        var mortals = Entity.activeEntities.FindAll(unit => !unit.IsDead && (unit.IsMonster || unit == hero));
        if (mortals.Count > 0) Any(mortals).Suicide(DestoryReason.HP);
    }

    void Check(Entity unit)
    {
        var stats = unit.statManager;
        bool isNumber = float.IsFinite(unit.Position.Length() + stats.mp + stats.MaxHP);
        Assert.True(isNumber, $"{unit.Name} has lost its numbers");
        Assert.True(BattleMap.MayStandAt(unit.Position, skipWallCheck: true), $"{unit.Name} is at {unit.Position}");

        var state = unit.currentState;
        bool hangs = !unit.IsDead && !state.IsWalkOrIdle() && state.accTime > LongestAction;
        Assert.False(hangs, $"{unit.Name} hangs in {unit.skillManager.currentSkill?.animationName}");
    }

    /// <summary>
    /// Ends the fight: either all units go and the rest runs out by
    /// itself, or the scene is left in the middle of everything.
    /// </summary>
    public void End()
    {
        if (OneIn(2)) LeaveForAnEmptyScene();
        else foreach (var unit in Entity.activeEntities.ToArray()) unit.LeaveScene();

        for (float waited = 0; waited < LongestAftermath && LeftOvers().Any(); waited += Beat) arena.Play(Beat);
        Assert.Empty(LeftOvers());
    }

    static void LeaveForAnEmptyScene()
    {
        Scenes.Source = _ => [];
        Scenes.Load("Empty");
    }

    static IEnumerable<string> LeftOvers() =>
    [
        .. Entity.activeEntities.Select(unit => $"the unit {unit.Name}"),
        .. BattleObject.activeObject.Select(thing => $"the object {thing.Name}"),
        .. FXHandler.activeFX.Select(effect => $"the effect {effect.Name}"),
        .. from mark in Scenes.FindAll<GroundMark>() where mark.IsOn select $"the mark {mark.Name}",
        .. from sound in Scenes.FindAll<AudioSource>() where sound.IsPlaying select $"the sound {sound.clip}",
        .. Clock.TimeFactor == 1 ? Array.Empty<string>() : [$"the time scale {Clock.TimeFactor}"],
    ];

    T Any<T>(IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];

    bool OneIn(int n) => dice.Next(n) == 0;

    public void Dispose()
    {
        Scenes.Source = Assets.MakeScene;
        arena.Dispose();
    }
}
