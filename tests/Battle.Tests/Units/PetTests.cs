/*
 * Checks the damage, safety and choice of target of pets that fight beside a passive hero. Pair
 * creates the hero first, because the pet is added to him, and fixes the pet's attack so that
 * damage can be read as a multiple of it. The tests then place dummies or a foe around the two and
 * play on.
 */
using Velmora.Practice;

namespace Velmora.Battle.Tests;

public class PetTests
{
    /// <summary>A pet with attack 1000 and no critical hits, beside a hero who does nothing.</summary>
    static (Unit Hero, Unit Pet) Pair(Arena arena, string animal)
    {
        var hero = arena.Hero(z: -2).Passive();
        var pet = arena.Range.AddPet(RangeContent.Pets().Single(row => RangeContent.NameOf(row) == animal), hero);
        return (hero, pet.With(stat => { stat.atk_p = 1000; stat.atk_m = 0; stat.critical_ratio = -1; }));
    }

    [Theory]
    [InlineData(30), InlineData(144)]
    public void Each_pet_deals_about_one_and_a_half_of_its_attack_a_second(int framesASecond)
    {
        const float Seconds = 20;
        using var arena = new Arena(framesASecond: framesASecond);
        Dictionary<string, float> dealt = [];
        foreach (string animal in RangeContent.Pets().Select(RangeContent.NameOf))
        {
            // Beginning the stage anew gives each animal its own hero and dummy, so that no damage
            // carries over.
            arena.Range.Begin("forest_small", 1);
            Pair(arena, animal);
            var dummy = arena.Dummy();
            arena.Play(Seconds);
            // With an attack of 1000, a loss of 30,000 in 20 seconds gives 1.5.
            dealt[animal] = dummy.Lost() / 1000f / Seconds;
        }
        // Assert.All passes on an empty collection, so the count is checked first.
        Assert.Equal(9, dealt.Count);
        Assert.All(dealt, pet => Assert.InRange(pet.Value, 1.25f, 1.65f));
    }

    [Fact]
    public void A_pet_is_neither_hunted_nor_hurt()
    {
        using var arena = new Arena();
        var (hero, pet) = Pair(arena, "Chick");
        var foe = arena.Foe(x: pet.Position.X, z: pet.Position.Z + 1).With(stat => stat.hp = 1_000_000);
        arena.Play(6);
        Assert.Same(hero, foe.target);
        Expect.Above(0, hero.Lost());
        Assert.Equal(0, pet.Lost());
    }

    [Fact]
    public void A_pet_follows_its_hero_and_takes_on_the_foe_nearest_to_him()
    {
        using var arena = new Arena();
        var (hero, pet) = Pair(arena, "Owl");
        hero.moveBehaviour.MoveTo(EMoveType.eForceMove, new(-2, 0, 4));
        arena.Play(4);
        Assert.InRange(Vector3.Distance(hero.Position, pet.Position), 1, 3.5f);

        // One dummy stands a unit beyond the pet and the other a unit behind the hero, all in one
        // line. If pet and hero are 2 apart, the first is 3 from the hero and 1 from the pet, the
        // second the reverse. Choosing the second proves that distance is measured from the hero.
        var away = (pet.Position - hero.Position).Normalised;
        var nearPet = pet.Position + away;
        var nearHero = hero.Position - away;
        arena.Dummy(nearPet.X, nearPet.Z);
        var threat = arena.Dummy(nearHero.X, nearHero.Z);
        arena.Play(0.5f);
        Assert.Same(threat, pet.target);
    }
}
