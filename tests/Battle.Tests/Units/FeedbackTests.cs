/*
 * Checks what the player sees and hears of a fight: tints, the red edge, shaken models,
 * see-through bosses, damage numbers, rings and sounds, and further down respawning and the
 * joining of models. The tests cause an event with Strike, ChangeHP or an animation event, play
 * for a short time and read the component that shows it. Several results last only moments, so the
 * length of each Play belongs to the check. The helpers at the top fetch those components from the
 * arena or from a unit.
 */
using Velmora.Practice;

namespace Velmora.Battle.Tests;

public sealed class FeedbackTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new object of this class for each test and each row of data, so
    /// none of them shares an arena; Dispose closes it afterwards.
    /// </summary>
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    DamageTextController Numbers => arena.Range.Numbers!;

    static Colour TintOf(Entity unit) => unit.Object.GetBelow<EntityColorApplier>()!.Shown;

    static EnityAnimationEventHandler EventsOf(Entity unit) => unit.Object.GetBelow<EnityAnimationEventHandler>()!;

    [Fact]
    public void The_oldest_tint_shows_and_a_hit_covers_it_only_for_a_moment()
    {
        var hero = arena.Hero().Passive();
        var foe = arena.Dummy();
        // Neither colour has any red, so a red of 1 right after the strike can only come from the
        // hit's own tint.
        Colour frost = new(0, 0, 1, 0.5f), poison = new(0, 1, 0, 0.5f);
        foe.AddNewBuff(new BuffAsset_Fx { guid = "frost", color = frost, lifetime = new(0.5f, 0) }, 1, hero);
        foe.colorMgr.AddColor("poison", poison, 1);
        hero.Strike(foe);
        Assert.Equal(1, TintOf(foe).R);

        arena.Play(0.2f);
        // The hit's tint is over by now, and frost, given first, goes before poison although both
        // are still active.
        Assert.Equal(frost, TintOf(foe));
        arena.Play(0.5f);
        // At 0.7 s frost, with its 0.5 s, has ended and poison, with 1 s, has not. At 1.2 s both
        // are gone, and white with alpha 0 stands for no tint.
        Assert.Equal(poison, TintOf(foe));
        arena.Play(0.5f);
        Assert.Equal(new(1, 1, 1, 0), TintOf(foe));
    }

    [Fact]
    public void A_monster_flushes_red_before_its_blow_and_the_hit_hero_flares()
    {
        var hero = arena.Hero().Passive();
        var foe = arena.Foe();
        // Blue has to be 0 as well, so that a white tint is not taken for the red one. That the
        // hero has lost nothing yet proves the warning comes first.
        arena.PlayUntil(() => TintOf(foe) is { R: 1, B: 0, A: > 0 });
        Assert.Equal(0, hero.Lost());
        Assert.False(arena.Range.HurtEdge!.Enabled);

        arena.PlayUntil(() => hero.Lost() > 0);
        Assert.True(arena.Range.HurtEdge.Enabled);
        // A hit on the hero has a look of its own, and one blow makes one number.
        Assert.Same(Numbers.onHero, Assert.Single(Numbers.Active).Look);
    }

    [Fact]
    public void The_red_edge_tells_how_hard_a_hit_was_and_a_scratch_does_not_put_it_out()
    {
        var hero = arena.Hero().Passive().With(stat => stat.def_p = 0);
        var foe = arena.Foe().Passive().Plain();
        float GlowAfter(float share)
        {
            int before = hero.Lost();
            // The foe's attack is 100, so the factor has to be the wanted damage divided by 100:
            // for 8 percent of a MaxHP of 1000, 0.8 * 100 = 80.
            foe.Strike(hero, atk: share * hero.statManager.MaxHP / 100);
            Assert.Equal(share, (hero.Lost() - before) / hero.statManager.MaxHP, 0.005f);
            arena.Play(0.02f);
            return arena.Range.HurtEdge!.Glow;
        }

        // The order of these four calls matters, since they strike one hero and share one glow.
        // The last is as light as the first but follows the hardest, and the edge must keep at
        // least 0.9.
        Assert.InRange(GlowAfter(0.02f), 0.01f, 0.1f);
        Assert.InRange(GlowAfter(0.08f), 0.3f, 0.7f);
        Assert.InRange(GlowAfter(0.15f), 0.95f, 1);
        Assert.InRange(GlowAfter(0.02f), 0.9f, 1);
    }

    [Fact]
    public void A_hit_shakes_and_squashes_the_picture_but_never_the_body()
    {
        var hero = arena.Hero().Passive();
        var foe = arena.Dummy();
        var model = foe.Object.GetBelow<ModelRenderer>()!;
        // Taken before the strike, to show that only the drawn stretch and shift change while the
        // placement that the game works with stays.
        var body = model.Placement.ToWorld;
        hero.Strike(foe);
        arena.Play(0.05f);
        Expect.Below(0.9f, model.DrawnStretch.Y);
        Assert.Equal(body, model.Placement.ToWorld);

        arena.Play(0.4f);
        // Compared exactly: the effect must end at its resting values and not merely come close to
        // them.
        Assert.Equal(Vector3.One, model.DrawnStretch);
        Assert.Equal(Vector3.Zero, model.DrawnShift);
    }

    // The camera looks from the near side, so what stands farther up the stage is behind.
    [Theory]
    [InlineData(0, 1.6f, true)]
    [InlineData(0.8f, 1.6f, true)]
    [InlineData(2.5f, 1.6f, false)]
    [InlineData(0, 6, false)]
    [InlineData(0, -1.6f, false)]
    public void A_boss_is_see_through_while_the_hero_is_behind_it(float x, float z, bool isHidden)
    {
        var hero = arena.Hero(x: x, z: z).Passive();
        var boss = arena.Foe("boss_treeking", z: 0).Passive();
        // One second leaves time for the fading, so the value read is the settled one.
        arena.Play(1);
        float shown = boss.Object.GetBelow<SeeThrough>()!.Shown;
        if (isHidden) Expect.Below(1, shown);
        else Assert.Equal(1, shown);

        // In front of the boss the hero hides behind nothing, and the boss must become solid again
        // in the rows where it had faded.
        hero.Position = new(0, 0, -4);
        arena.Play(1);
        Assert.Equal(1, boss.Object.GetBelow<SeeThrough>()!.Shown);
    }

    // Beside its trunk he is in sight, until the blow swings an arm and the crown over him.
    [Fact]
    public void A_boss_is_see_through_while_only_its_pose_hides_the_hero()
    {
        var hero = arena.Hero(x: 1.5f, z: 3).Passive();
        var boss = arena.Foe("boss_treeking", z: 0).Passive();
        var look = boss.Object.GetBelow<SeeThrough>()!;
        // Turned to the hero first, so that the blow swings towards him. The next assertion makes
        // sure that the standing pose alone does not hide him.
        boss.Look(hero.Position);
        arena.Play(0.5f);
        Assert.Equal(1, look.Shown);

        boss.target = hero;
        boss.skillManager.ExcuteSkill(boss.skillManager.baseAttack!, hero, hero.Position);
        // Fades to its set opacity during the blow, and is solid again within two seconds after
        // that.
        arena.PlayUntil(() => look.Shown == look.opacity, atMost: 2);
        arena.PlayUntil(() => look.Shown == 1, atMost: 2);
    }

    [Fact]
    public void A_banner_is_see_through_while_the_hero_is_behind_it()
    {
        var hero = arena.Hero(z: 0.8f).Passive();
        var banner = FXHandler.CreateInstance(Assets.Load<SceneObject>("effect/Props/Banner"), Vector3.Zero, 1.4f)!;
        arena.Play(1);
        Expect.Below(1, banner.Object.Get<SeeThrough>()!.Shown);

        hero.Position = new(0, 0, -1);
        arena.Play(1);
        Assert.Equal(1, banner.Object.Get<SeeThrough>()!.Shown);
    }

    [Fact]
    public void Numbers_of_a_volley_add_up_by_their_kind_unless_the_option_is_off()
    {
        var foe = arena.Dummy();
        var critical = HitResult.Plain(-50, foe) with { bCritical = true, backAttack = true };
        // Five hits of 10 in the same moment must make one number of 50. The critical hit and the
        // heal each keep their own.
        for (int i = 0; i < 5; i++) foe.ChangeHP(-10, null);
        foe.ChangeHP(-50, null, critical);
        foe.ChangeHP(7, null);
        Assert.Equal(
            [(Numbers.plain, 50), (Numbers.critical, 50), (Numbers.heal, 7)],
            Numbers.Active.Select(number => (number.Look, number.Value)));

        // Lets the first numbers run out, so that the empty list below also proves that the new
        // hit made none.
        arena.Play(0.7f);
        Velmora_Options.data.damageText = false;
        // The option is static and outlives this test, so it has to be put back even if the hit
        // throws.
        try { foe.ChangeHP(-10, null); }
        finally { Velmora_Options.data.damageText = true; }
        Assert.Empty(Numbers.Active);
    }

    // The number rises from above the foe's head: over a hero who stands behind it.
    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(3, 2, false)]
    [InlineData(0, -2, false)]
    public void The_hero_shows_through_a_number_that_lies_over_him(float x, float z, bool isOverHim)
    {
        arena.Hero(x: x, z: z).Passive();
        arena.Dummy(z: 0).ChangeHP(-500, null);
        arena.Play(0.3f);
        // The hero two units behind the dummy stands where its number rises on the screen; to the
        // side or in front he does not, and the number stays solid.
        float shown = Assert.Single(Numbers.Active).fade.Alpha;
        if (isOverHim) Expect.Below(0.5f, shown);
        else Assert.Equal(1, shown);
    }

    [Fact]
    public void A_crowd_under_fire_makes_no_garbage_and_no_heap_of_numbers()
    {
        var hero = arena.Hero(z: -4).Passive();
        // Six rows of ten. With three strikes a frame, each of the 60 is hit once in 20 frames.
        var foes = Enumerable.Range(0, 60).Select(i => arena.Dummy(i % 10 * 0.9f - 4, i / 10)).ToArray();
        var trail = new TimeScript_Trail { trailTemplate = Assets.Load<SceneObject>("effect/Trail")!, lifeTime = 0.1f };
        void Fight()
        {
            for (int frame = 0; frame < 120; frame++)
            {
                // The strength changes from frame to frame, so the numbers differ in value as they
                // do in a real fight.
                for (int i = 0; i < 3; i++) hero.Strike(foes[(3 * frame + i) % foes.Length], atk: 1 + frame % 7);
                foes[frame % foes.Length].FlushRed();
                if (frame % 20 == 0) DrawTrail(hero, trail);
                if (frame % 10 == 0) EventsOf(foes[0]).FootStep();
                arena.Play(1 / 60f);
            }
        }

        // Two rounds come first, so that what is allocated once and then used again does not
        // count. The third must not allocate a single byte on this thread.
        Fight();
        Fight();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Fight();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        var shown = Numbers.Active.Where(number => !number.IsOver);
        var places = shown.Select(number => number.Placement.LocalPosition).ToList();
        Assert.InRange(places.Count, 10, Numbers.mostAtOnce);
        // Each place finds only itself within 30 units, which means that no two numbers lie closer
        // than that.
        Assert.All(places, one => Assert.Single(places, other => Vector3.Distance(one, other) < 30));

        // A second without blows must end every effect, so none is left among the active ones.
        arena.Play(1);
        Assert.Empty(FXHandler.activeFX);
    }

    [Theory]
    [InlineData("ability_thorns")]
    [InlineData("gear_thorn_armor")]
    public void Thorns_round_a_boss_are_no_larger_than_round_a_goblin(string ability)
    {
        var hero = arena.Hero().Passive();
        BattleRange.Give(hero, BattleRange.FindAbility(ability), level: 1);
        // Both foes strike the same hero, one after the other, and the spikes round them are
        // compared by their scale in the world.
        Assert.Equal(SizeRound("monster_goblin"), SizeRound("captain_goblin"));

        float SizeRound(string foe)
        {
            arena.Foe(foe).Passive().Strike(hero);
            float size = FXHandler.activeFX.Single(effect => effect.Name == "Spikes").Placement.EffectiveScale.X;
            // Lets the spikes vanish before the next call, since Single would throw if it found
            // two of them.
            arena.Play(1);
            return size;
        }
    }

    static void DrawTrail(Entity unit, TimeScript_Trail step)
    {
        var trail = new EntityTrail();
        trail.SetData(unit, step);
        unit.AddTrail(trail);
    }

    [Fact]
    public void An_invisible_unit_cannot_be_hurt_until_it_is_visible_again()
    {
        var hero = arena.Hero().Passive();
        var foe = arena.Dummy();
        // Called twice on purpose: the single Visible below must undo both, so hiding is not
        // counted.
        EventsOf(foe).Invisible();
        EventsOf(foe).Invisible();
        hero.Strike(foe);
        Assert.Equal(0, foe.Lost());
        Assert.DoesNotContain(foe.Object.GetAllBelow<Renderer>(), renderer => renderer.Enabled);

        EventsOf(foe).Visible();
        hero.Strike(foe);
        Expect.Above(0, foe.Lost());
    }

    [Fact]
    public void The_rings_show_target_and_reach_and_go_with_their_hero()
    {
        static List<GroundMark> Shown(MarkShape shape) =>
            [.. Scenes.FindAll<GroundMark>().Where(mark => mark.IsOn && mark.shape == shape)];

        var hero = arena.Hero().Passive();
        var foe = arena.Dummy(z: 6);
        // The ring of reach appears only after about 1.5 s without a foe near: not yet at 1.4 s,
        // but at 1.6 s.
        arena.Play(1.4f);
        Assert.Empty(Shown(MarkShape.Reach));
        arena.Play(0.2f);
        Assert.Equal(hero.aggroComp!.Radius, Assert.Single(Shown(MarkShape.Reach)).halfWidth);

        foe.Position = new(1, 0, 1);
        arena.Play(0.2f);
        // Turning the hero must not carry the mark along; one frame later it still lies under the
        // foe.
        hero.Placement.Yaw = 140;
        arena.Play(1 / 60f);
        Assert.Empty(Shown(MarkShape.Reach));
        Assert.Equal(foe.Position, Assert.Single(Shown(MarkShape.Sight)).Position);

        // The marks are looked up in the whole scene, so any that outlived their hero would be
        // found.
        hero.LeaveScene();
        arena.Play(0.05f);
        Assert.Empty(Shown(MarkShape.Sight).Concat(Shown(MarkShape.Pointer)));
    }

    [Fact]
    public void A_unit_whose_time_is_up_respawns_where_it_stood_at_first()
    {
        var holder = new SceneObject("Respawn");
        var foe = arena.Foe(x: 2, z: 3);
        // The foe is put below the holder before the manager is added, and the manager then counts
        // it as its own.
        foe.Object.SetParent(holder);
        var manager = holder.Add<EntityRespawnManager>();
        arena.Play(0.1f);
        // Moved away from where it began, so that the place it returns to tells its first position
        // from its last.
        foe.Position = Vector3.Zero;
        foe.Object.Add<EntityLifetimeComp>().lifetime = 0;

        arena.PlayUntil(() => manager.GetRandomActive() is null);
        // The wait is counted from the moment the old unit is gone, and the one active entity
        // afterwards shows that nothing of it is left over.
        Assert.Equal(5, arena.PlayUntil(() => manager.GetRandomActive() is not null), 0.1f);
        arena.Play(0.1f);
        var again = Assert.Single(Entity.activeEntities);
        Assert.Equal(new(2, 0, 3), again.Position);
        Assert.Equal(0, again.Lost());
    }

    [Fact]
    public void A_blow_on_the_hero_is_heard_beside_his_cry()
    {
        var hero = arena.Hero().Passive();
        arena.Foe();
        arena.PlayUntil(() => hero.Lost() > 0);
        // PlayUntil stops in the frame of the blow, and JustBegun sees only that frame, so nothing
        // may be played in between. Sorted, because the search promises no order.
        Assert.Equal(["hero_hit", "knight_hurt"], JustBegun().Order());
    }

    [Theory]
    [InlineData(0.3f, "heard, heard, heard, heard")]
    [InlineData(0.15f, "heard, not, heard, not")]
    public void A_boss_is_heard_walking_but_of_quick_steps_only_every_second(float gap, string expected)
    {
        var boss = arena.Foe("captain_goblin").Passive();
        arena.Play(1);
        List<string> steps = [];
        for (int step = 0; step < 4; step++)
        {
            EventsOf(boss).FootStep();
            // Has to be asked before the time moves on, since a sound counts only while its time
            // is 0. With steps 0.15 s apart, those at 0 and 0.30 s are heard and those at 0.15 and
            // 0.45 s are not.
            steps.Add(JustBegun().Contains("boss_step") ? "heard" : "not");
            arena.Play(gap);
        }
        Assert.Equal(expected, string.Join(", ", steps));
    }

    /// <summary>The sounds that began in this very frame.</summary>
    static IEnumerable<string> JustBegun() =>
        from sound in Scenes.FindAll<AudioInstance>()
        where sound.Object.Get<AudioSource>() is { IsPlaying: true, Time: 0 }
        select sound.Name;

    [Fact]
    public void When_the_voices_run_out_the_heros_cry_still_gets_one_and_a_step_does_not()
    {
        static AudioInstance? Play(string sound) =>
            AudioSystem.Instance!.Play(Assets.Load<SceneObject>("Resources/Audio/" + sound));

        // Twelve casts take all the voices. ToList starts them here and once; a lazy query would
        // play them anew when they are counted.
        var casts = "earth fire frost wind".Split(' ')
            .SelectMany(element => Enumerable.Range(0, 3).Select(_ => Play($"battle/{element}_cast")!.Hold()))
            .ToList();
        Assert.Null(Play("battle/step_grass"));
        Assert.Null(Play("voice/goblin_die"));
        Assert.Null(Play("voice/slime_die"));
        Assert.NotNull(Play("voice/hero_hurt"));
        // The hero's cry took its voice from one of the twelve casts, while the step and the two
        // dying monsters got none.
        Assert.Equal(11, casts.Count(cast => cast.OrNone() is not null));
    }

    [Fact]
    public void A_shower_of_coins_is_heard_as_a_few()
    {
        var hero = arena.Hero().Passive();
        var sound = Assets.Load<AudioInstance>("Resources/Audio/battle/coin")!;
        // The waits grow by 0.004 s, so all 24 coins set off within 0.092 s, yet two or three
        // sounds must do for them.
        for (int i = 0; i < 24; i++)
        {
            var coin = new SceneObject("Coin").Add<MoveToTargetObject>();
            coin.audioItemGet = sound;
            coin.SetData(hero.Object, wait: i * 0.004f, startSpeed: 1, gain: 0);
        }
        arena.Play(0.25f);
        Assert.InRange(Scenes.FindAll<AudioInstance>().Count(copy => copy.Name == sound.Name), 2, 3);
    }

    [Fact]
    public void Still_models_of_one_material_become_one()
    {
        var holder = new SceneObject("Heap");
        var anvil = Assets.Load<SceneObject>("effect/Props/Anvil")!;
        for (int i = 0; i < 3; i++) anvil.Copy(holder).Placement.Position = new(10 * i, 0, 0);
        // Added after the three copies are in place, so that it finds them below the holder.
        holder.Add<MeshCombine>();
        arena.Play(0.05f);

        var combined = Assert.Single(holder.GetAllBelow<ModelRenderer>(), renderer => renderer.Enabled).Part!;
        // The anvils stand at 0, 10 and 20, so the joined box spans 20 and about one more for an
        // anvil's own width. A model that lost a part would be too narrow.
        Assert.Equal(21, combined.Box.High.X - combined.Box.Low.X, 1f);
    }
}
