/*
 * Sets foes against a hero who stays passive, and checks what their moves do to him and how they
 * heal, summon, hop, dive and make room. The table of moves runs through AwaitMove, which builds a
 * new pair and plays up to the chosen move. The hero then either stands still or walks off. The
 * other tests start from Quessa or ToughQuessa, play for a set time or until a named state begins,
 * and then read positions, health or the list of monsters.
 */
namespace Velmora.Battle.Tests;

/// <summary>The twelve foes, each left to its own AI against a new Quessa who does not strike back.</summary>
public sealed class FoeTests
{
    const float ReactionTime = 0.35f;

    /// <param name="distance">The distance from which the foe sets out.</param>
    /// <param name="share">The part of the hero's health that the move's first blow takes, in percent.</param>
    /// <param name="aside">With <paramref name="back"/>: the walk that answers the move.</param>
    /// <param name="after">Seconds from the tell to that walk.</param>
    [Theory]
    [InlineData("goblin", "Attack1", 9, 3, 0, 1)]
    [InlineData("slime", "Leap", 9, 2, 1.2f, 0)]
    [InlineData("boar", "Charge", 9, 5, 1.1f, 0)]
    [InlineData("archer", "Bolt", 11, 1, 0.8f, 0)]
    [InlineData("moth", "Powder", 9, 2, 1.3f, 0)]
    [InlineData("biter", "Bite", 9, 4, 0, 1)]
    [InlineData("burrower", "Appear", 11, 3, 1.2f, 0)]
    [InlineData("burrower", "Shovel", 9, 3, 0, 1.3f)]
    [InlineData("lobber", "Lob", 11, 2, 1.2f, 0)]
    [InlineData("healer", "Pollen", 11, 5, 0.8f, 0)]
    [InlineData("summoner", "Wisp", 11, 2, 2.5f, -1.5f, 2.2f)]     // it would follow an early step
    [InlineData("heavy", "Hammer", 9, 4, 0, 1)]
    [InlineData("heavy", "Stomp", 1.3f, 3, 0, 1)]
    [InlineData("turret", "Spit", 10, 1, 0.8f, 0)]
    public void A_move_hurts_a_standing_hero_and_spares_one_who_walks_off(
        string name, string move, float distance, float share, float aside, float back, float after = ReactionTime)
    {
        // Holds the seconds from tell to first loss for each frame rate, so that the rates can be
        // compared at the end.
        List<float> times = [];
        foreach (float rate in (float[])[30, 60, 144])
        {
            using var arena = new Arena(framesASecond: rate);
            var (hero, foe) = AwaitMove(arena, name, move, distance);
            // A loss of health ends the wait, and the result is the time it took. The share is
            // read 0.2 seconds later, so hits that follow within that time count too. A share of 3
            // accepts a loss of 2 to 4 percent.
            times.Add(arena.PlayUntil(() => hero.Lost() > 0, atMost: 4));
            arena.Play(0.2f);
            Assert.InRange(100 * hero.Lost() / hero.statManager.MaxHP, share - 1, share + 1);

            (hero, foe) = AwaitMove(arena, name, move, distance);
            var away = foe.Placement.Forward;
            // The foe faces the hero, so a positive back leads away from it and a negative one
            // towards it. For a foe that looks along -Z the cross product is +X: the summoner's
            // 2.5 and -1.5 give a step of (2.5, 0, 1.5), sideways and forward.
            var refuge = hero.Position + back * away + aside * Vector3.Cross(away, Vector3.UnitY);
            arena.Play(after);
            hero.moveBehaviour.MoveTo(EMoveType.eForceMove, refuge);
            // Together with the delay this outlasts the 4 seconds in which the first blow had to
            // fall above, so no loss means a miss and not a blow still to come.
            arena.Play(4.5f);
            Expect.Equal(0, hero.Lost(), $"At {rate} frames a second, on the way to {refuge}");
        }
        // The tell must leave at least 0.6 seconds before the blow, and the three frame rates may
        // differ by no more than 0.1 seconds.
        Assert.InRange(times.Min(), 0.6f, 4);
        Assert.InRange(times.Max() - times.Min(), 0, 0.1f);
    }

    /// <summary>Plays until the foe begins that move. The move is its last one, and the hero meets it unhurt.</summary>
    static (Unit Hero, Unit Foe) AwaitMove(Arena arena, string name, string move, float distance)
    {
        arena.Range.Begin("forest_small", seed: 1);
        var hero = Quessa(arena, z: -4);
        var foe = arena.Foe($"monster_{name}", z: distance - 4);
        // The foe may use other moves first, and these may hurt the hero or call helpers. Both
        // effects are undone below, so that only the awaited move counts.
        arena.PlayUntil(() => foe.currentState.IsName(move), atMost: 15);
        // Monsters returns a new list, so entities can leave the scene while this loop runs over
        // it.
        foreach (var called in Monsters.Where(other => other != foe)) called.LeaveScene();
        hero.statManager.SetHP(hero.statManager.MaxHP);
        // The foe is made passive only now that the move has begun. Done earlier, it would keep
        // the AI from choosing the move at all.
        return (hero, foe.Passive());
    }

    static Unit Quessa(Arena arena, float z = -2) => arena.Hero(EHeroType.eQuessa, z: z).Passive();

    /// <summary>
    /// A million hit points keep the hero alive through tests that play for many seconds.
    /// </summary>
    static Unit ToughQuessa(Arena arena) => Quessa(arena).With(stat => stat.hp = 1_000_000);

    /// <summary>
    /// FindAll copies, so a stored result stays a snapshot of that moment while entities come and
    /// go.
    /// </summary>
    static List<Entity> Monsters => Entity.activeEntities.FindAll(unit => unit.IsMonster);

    /// <summary>
    /// The free space between two bodies, negative when they overlap: centres 1.5 apart with radii
    /// 0.5 and 0.4 leave 0.6.
    /// </summary>
    static float Gap(Entity one, Entity other) =>
        (one.Position - other.Position).Flat.Length() - one.radius - other.radius;

    /// <summary>
    /// Both sides start at half health. The friend must gain a fifth of his maximum within a second
    /// of the state's start, while the hero stays at half, neither healed nor struck.
    /// </summary>
    [Fact]
    public void The_nurse_mends_a_wounded_friend_without_flushing_red()
    {
        using var arena = new Arena();
        var hero = Quessa(arena);
        var nurse = arena.Foe("monster_healer");
        var friend = arena.Dummy(3, 3);
        foreach (var wounded in (Unit[])[hero, friend]) wounded.statManager.SetHP(wounded.statManager.MaxHP / 2);

        arena.PlayUntil(() => nurse.currentState.IsName("Mend"));
        Assert.Equal(Colour.White, nurse.colorMgr.GetColor());
        arena.Play(1);
        Assert.Equal(0.7, friend.statManager.hpRate, 0.01);
        Assert.Equal(0.5, hero.statManager.hpRate, 0.01);
    }

    [Fact]
    public void The_caller_stops_at_four_wobblers_and_replaces_a_lost_one()
    {
        using var arena = new Arena(framesASecond: 30);
        ToughQuessa(arena);
        var caller = arena.Foe("monster_summoner");
        // Five monsters are the caller and its four wobblers.
        arena.PlayUntil(() => Monsters.Count == 5, atMost: 15);
        var pack = Monsters;
        arena.Play(20);
        // Lists are compared item by item, so this fails not only on a fifth wobbler but also if
        // one was swapped for another.
        Assert.Equal(pack, Monsters);

        pack.First(unit => unit != caller).LeaveScene();
        arena.Play(12);
        Assert.Equal(5, Monsters.Count);
    }

    [Fact]
    public void A_stun_breaks_the_call()
    {
        using var arena = new Arena();
        var hero = Quessa(arena);
        var caller = arena.Foe("monster_summoner");
        arena.PlayUntil(() => caller.currentState.IsName("Call"));
        // The stun comes 0.7 seconds into the call. The three seconds after it are longer than the
        // stun itself, so a call that was merely delayed until its end would show as well.
        arena.Play(0.7f);
        caller.AddNewBuff(new BuffAsset_CC { guid = "stun", lifetime = 1 }, 1, hero);
        arena.Play(3);
        Assert.Single(Monsters);
    }

    /// <summary>
    /// The hero stands 2 units in front of the archer in both rows. With open ground behind it the
    /// hop covers about 3 units, but from z = 7 it may gain 0.7 at most.
    /// </summary>
    [Theory]
    [InlineData(0, 2.8f, 3.2f)]
    [InlineData(7, 0, 0.7f)]        // cornered
    public void The_archer_hops_back_from_a_near_hero(float z, float least, float most)
    {
        using var arena = new Arena();
        Quessa(arena, z - 2);
        var archer = arena.Foe("monster_archer", z: z);
        arena.PlayUntil(() => archer.currentState.IsName("Hop"));
        arena.Play(0.4f);
        Assert.InRange(archer.Position.Z - z, least, most);
    }

    /// <summary>
    /// Being invincible marks the time below ground. Even dives move the hero after the digger has
    /// gone down, the sixth stuns it there, and the last removes its target. Each time it must be
    /// up within 1.5 seconds, targetable again and on valid ground.
    /// </summary>
    [Fact]
    public void The_digger_always_comes_up_on_free_ground_wherever_the_hero_runs()
    {
        using var arena = new Arena(framesASecond: 30);
        foreach (var stage in arena.Range.stages.Where(stage => stage.Name.EndsWith("small_c")))
        {
            arena.Range.Begin(stage.Name, seed: 1);
            var hero = ToughQuessa(arena);
            var digger = arena.Foe("monster_burrower");
            for (int dive = 0; dive < 8; dive++)
            {
                hero.Position = AnyFreePlace();
                arena.PlayUntil(() => digger.HasProperty(EntityProperty.Invincible), atMost: 20);
                if (dive % 2 == 0) hero.Position = AnyFreePlace();
                if (dive == 5) digger.AddNewBuff(new BuffAsset_CC { guid = "stun", lifetime = 0.5f }, 1, hero);
                // Only the last dive may do this, since each dive begins by placing the hero. The
                // next stage creates a new one.
                if (dive == 7) hero.LeaveScene();

                arena.PlayUntil(() => !digger.HasProperty(EntityProperty.Invincible), atMost: 1.5f);
                Assert.False(digger.HasProperty(EntityProperty.TargetDisable));
                Assert.True(BattleMap.MayStandAt(digger.Position), $"{stage.Name}, dive {dive}: {digger.Position}");
            }
        }

        static Vector3 AnyFreePlace() =>
            BattleMap.GetNearValidPosition(new(Chance.Between(-5f, 5f), 0, Chance.Between(-7f, 7f)));
    }

    [Fact]
    public void Foes_who_land_in_a_heap_make_room_for_the_hero_and_each_other()
    {
        using var arena = new Arena();
        var hero = ToughQuessa(arena);
        string[] names = ["slime", "slime", "slime", "burrower", "burrower", "heavy", "goblin"];
        var foes = names.Select(name => arena.Foe($"monster_{name}", hero.Position.X, hero.Position.Z)).ToList();
        // With neither skills nor a base attack no leap, dive or charge can shift the foes, so the
        // gaps come from how they make room.
        foreach (var foe in foes) foe.skillManager.listSkillSelector.Clear();
        foreach (var foe in foes) foe.skillManager.baseAttack = null;
        arena.Play(3);

        // Pairing each foe with all the others and the hero covers every pair in the heap, and
        // each needs more than 0.1 units of free space.
        foreach (var foe in foes)
            Assert.All(foes.Append(hero).Where(other => other != foe), other => Expect.Above(0.1f, Gap(foe, other)));
    }
}
