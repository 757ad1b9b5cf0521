/*
 * Plays practice fights in an arena and checks that a seed repeats a fight, that stages suit hero
 * and camera, that an entrance holds the camera for a while, and that the director pauses and
 * restarts. A fight begins either through arena.Range.Begin, with a plan or a stage name, or
 * through the RangeDirector found in the scene. Brawl makes the plan and Record turns its fight
 * into text that can be compared. Units and scene objects are reached through static lists, so a
 * test makes its arena before it looks anything up.
 */
using Velmora.Practice;
using Velmora.Stage;

namespace Velmora.Battle.Tests;

public class RangeTests
{
    [Fact]
    public void A_fight_repeats_exactly_with_its_seed_whatever_was_played_before()
    {
        List<string> first;
        using (var fresh = new Arena()) first = Record(fresh, Brawl(seed: 7));

        using var arena = new Arena();
        var other = Record(arena, Brawl(seed: 8));

        // The first fight ends in the middle of a physics step, and with time slowed.
        GameTimeManager.Instance.ChangeTimeScale(GameTimeManager.Endless, 0.37f);
        arena.Play(0.12f);

        // The same arena must now give what the fresh one gave, so anything that Begin fails to
        // reset, such as the slowed time, shows up as a difference.
        Assert.Equal(first, Record(arena, Brawl(seed: 7)));
        // Without this, a record that ignored the seed would pass as well.
        Assert.NotEqual(first, other);
    }

    /// <summary>
    /// A fight in which all that has content takes part: the last hero with all his abilities, a pet, and every foe.
    /// </summary>
    static FightPlan Brawl(int seed)
    {
        var plan = new FightPlan { Hero = RangeContent.Heroes()[^1], Seed = seed, Elites = true };
        plan.Pet = RangeContent.Pets().FirstOrDefault();
        foreach (var ability in RangeContent.Abilities(plan.Hero)) plan.Abilities[ability.ID] = 1;
        foreach (var foe in RangeContent.Foes()) plan.Foes[foe] = 1;
        // Set after the loop, so that it replaces the count of 1 which the loop may have given the
        // goblins.
        plan.Foes["monster_goblin"] = 6;
        return plan;
    }

    /// <summary>
    /// Notes name, health and place of the active units after every 0.2 s, over 8 s in all. The
    /// lines follow the order of the list, so two fights match only if their units also stand in
    /// the same order.
    /// </summary>
    static List<string> Record(Arena arena, FightPlan plan)
    {
        arena.Range.Begin(plan);
        var moments = new List<string>();
        for (int i = 0; i < 40; i++)
        {
            arena.Play(0.2f);
            foreach (var unit in Entity.activeEntities)
                moments.Add($"{i} {unit.Name} {unit.statManager.hp} {unit.Position}");
        }
        return moments;
    }

    [Fact]
    public void On_every_stage_the_hero_starts_free_and_the_camera_shows_all_of_him_and_only_ground()
    {
        const float HalfFigure = 1.3f, WithBar = 0.8f;
        using var arena = new Arena();
        var camera = Camera.Main!;
        var flow = Scenes.Find<EntityFlowCamera>()!;
        foreach (var stage in arena.Range.stages)
        {
            arena.Range.Begin(stage.Name, seed: 1);
            var hero = arena.Hero();
            var layout = BattleMap.instance!.look!.layout;
            var start = BattleMap.instance.startPosition;
            // Standing still, and both diagonals along which the corners are visited below.
            Vector3[] ways = [Vector3.Zero, Vector3.One, -Vector3.One];
            Assert.All(ways, way => Assert.True(BattleMap.IsValidPos(start, way, hero.radius, false), stage.Name));

            flow.Init(hero, layout);
            foreach (int side in new[] { -1, 1 })
            {
                // The farthest place for the hero's body: on a play area of 20 by 12 with a radius
                // of 0.5, the corners are (9.5, 5.5) and (-9.5, -5.5).
                var corner = side * (layout.PlaySize / 2 - new Vector2(hero.radius));
                hero.Position = new(corner.X, 0, corner.Y);
                // Gives the camera time to follow the jump before it is measured.
                arena.Play(0.3f);

                // The outer edge of the figure, a little in front of the feet. View coordinates
                // run from 0 to 1, so this point bounds the sides and the bottom, and the top of
                // the health bar bounds the upper edge.
                var feet = camera.WorldToView(hero.Position + new Vector3(side * HalfFigure, 0, -HalfFigure));
                var top = camera.WorldToView(hero.Position + Vector3.UnitY * (hero.HeadHeight + WithBar));
                Expect.Above(0, feet.X, stage.Name);
                Expect.Below(1, feet.X, stage.Name);
                Expect.Above(0, feet.Y, stage.Name);
                Expect.Below(1, top.Y, stage.Name);

                // The screen corner on the hero's side is where the view reaches farthest out. Its
                // ground point must still lie within the whole layout, which is measured from the
                // middle.
                var seen = Vector3.Abs(BattleMap.GetGroundPosition(side > 0 ? Screen.Size : Vector2.Zero));
                Expect.Below(layout.Size.X / 2, seen.X, stage.Name);
                Expect.Below(layout.Size.Y / 2, seen.Z, stage.Name);
            }
        }
    }

    [Fact]
    public void Foes_wait_for_an_entrance_which_ends_even_if_its_star_is_killed()
    {
        using var arena = new Arena();
        var goblin = ResourceManager.LoadOrCache<SceneObject>("entity_monster/units/monster_goblin", true)!;
        var skills = goblin.Get<Unit>()!.skillManager;
        // The goblin borrows its own attack as an entrance. This has to happen before Fight, which
        // makes the foe from this template.
        skills.bossDirectingSkill = skills.baseAttack;
        var director = Scenes.Find<RangeDirector>()!;
        director.Plan.Foes.Clear();
        director.Plan.Foes["monster_goblin"] = 1;
        var camera = director.camera;

        director.Fight();
        Assert.InRange(arena.PlayUntil(() => !BattleScene.IsBossCamTime), 0.5f, 3);
        Assert.Same(arena.Range.myUnit, camera.entity);

        director.Fight();
        arena.Play(0.1f);
        Assert.True(camera.entity!.IsMonster);
        // The star dies 0.1 s into its entrance, far short of the 0.5 s that the first run needed
        // at least, so the end can't come from the entrance running out.
        camera.entity.Suicide(DestoryReason.HP);
        arena.PlayUntil(() => !BattleScene.IsBossCamTime, atMost: 0.1f);
    }

    [Fact]
    public void The_fight_rests_behind_the_menu_and_starts_over_when_it_is_decided()
    {
        using var arena = new Arena();
        var director = Scenes.Find<RangeDirector>()!;
        director.Fight();
        var hero = arena.Range.myUnit!;
        Tap(Key.Escape);
        // Read after the tap, whose own 0.1 s includes frames from before the pause.
        double time = Clock.GameTime;
        arena.Play(1);
        Assert.Equal(time, Clock.GameTime);

        Tap(Key.Escape);
        hero.ChangeHP(-hero.statManager.hp, null);
        arena.PlayUntil(() => arena.Range.myUnit != hero);

        // The restart made a new hero. Comparing with the old one would end the next wait at once.
        hero = arena.Range.myUnit!;
        foreach (var foe in Entity.activeEntities.FindAll(unit => unit.IsMonster)) foe.LeaveScene();
        arena.PlayUntil(() => arena.Range.myUnit != hero);

        // Plays a moment after the press and after the release, so that the game sees both, and
        // the second tap counts as a new press.
        void Tap(Key key)
        {
            InputFeed.Press(key);
            arena.Play(0.05f);
            InputFeed.Release(key);
            arena.Play(0.05f);
        }
    }
}
