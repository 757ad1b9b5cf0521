/*
 * Scans a walled field for path finding and checks the paths, then lets agents walk along them in
 * a crowd. `BuildStage` makes the field and `IsFree` is the independent judge of what lies in a
 * wall, asking physics instead of the navigation. The crowd cases run no frames of the world: they
 * call `Step` on each agent and move it themselves. Layers of agents are bits, so `avoids` can
 * name several of them.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class NavigationTests
{
    /// <summary>
    /// Builds a field of 16 × 20 units with a wall across it, whose door is 1.5 wide, and a closed yard in a corner.
    /// </summary>
    static SceneObject BuildStage(params (float X, float Z, float Width, float Depth)[] more)
    {
        // The field reaches from −8 to 8 and from −10 to 10. The long walls end at x = ∓0.75,
        // which leaves the door, and fill z from −0.5 to 0.5; the thin ones close off the corner
        // beyond x = 5 and z = 4.
        int wall = Layers.Define("Wall");
        var area = Box("area", 0, 0, 16, 20);
        (float, float, float, float)[] walls =
            [(-4.5f, 0, 7.5f, 1), (4.5f, 0, 7.5f, 1), (5, 7, 0.2f, 6), (6.5f, 4, 3, 0.2f), .. more];
        foreach (var (x, z, width, depth) in walls)
            Box("wall", x, z, width, depth).Object.Layer = wall;
        // Must come after the walls have been placed and given their layer, since the scan looks
        // for them by that layer.
        Navigation.Scan(area, 1 << wall);
        return area.Object;
    }

    static BoxCollider Box(string name, float x, float z, float width, float depth)
    {
        var box = new SceneObject(name).Add<BoxCollider>();
        box.Position = new(x, 0, z);
        box.Size = new(width, 2, depth);
        return box;
    }

    /// <summary>
    /// Looks straight down from height 5, above the walls, so the height of the point doesn't
    /// matter. The floor is on another layer and doesn't count.
    /// </summary>
    static bool IsFree(Vector3 p) => !Physics.RayHit(new(p with { Y = 5 }, -Vector3.UnitY), Layers.Mask("Wall"), out _);

    // Corners between start and end: none when one sees the end. What lies in a wall is moved out of it.
    [Theory]
    [InlineData("free ground in sight", -5, -5, 5, -8, 5, -8, true)]
    [InlineData("through the door", -5, -5, -5, 5, -5, 5, false)]
    [InlineData("hugging a wall", -5, -5, -5, -0.6f, -5, -0.6f, true)]
    [InlineData("just inside a wall", -5, -5, -5, -0.3f, -5, -0.55f, true)]
    public void Paths_lead_to_what_can_be_reached(
        string what, float fromX, float fromZ, float toX, float toZ, float endX, float endZ, bool straight)
    {
        using var world = new World();
        BuildStage();
        var corners = new List<Vector3>();
        Assert.True(Navigation.FindPath(new(fromX, 0, fromZ), new(toX, 0, toZ), corners), what);
        Assert.Equal(new(fromX, 0, fromZ), corners[0]);
        Expect.Near(new(endX, 0, endZ), corners[^1], 0.1f, what);
        // Start and end are corners too, so a straight path has two.
        if (straight) Assert.Equal(2, corners.Count);
        else Expect.Above(2, corners.Count, what);
        // Tests points along each leg, a hundredth of it apart, because free corners alone would
        // not show a leg that cuts through a wall.
        for (int i = 1; i < corners.Count; i++)
            for (float part = 0; part <= 1; part += 0.01f)
                Assert.True(IsFree(corners[i - 1].Toward(corners[i], part)), $"{what}: leads through a wall");
    }

    [Fact]
    public void Who_stands_on_free_ground_is_always_sent_on()
    {
        using var world = new World();
        BuildStage((-1, -4, 1, 2), (2, -6, 2, 1), (-4, -7, 0.4f, 0.4f));
        var corners = new List<Vector3>();
        for (float x = -7.75f; x < 8; x += 0.5f)
            for (float z = -9.75f; z < 0; z += 0.5f)
                if (Navigation.FindPath(new(x, 0, z), new(-5, 0, 5), corners))
                    Expect.Above(0.1f, Vector3.Distance(corners[0], corners[1]), $"From {corners[0]}");
    }

    [Fact]
    public void What_cannot_be_reached_is_an_error_and_so_is_everything_after_the_end()
    {
        using var world = new World();
        var corners = new List<Vector3>();
        // Nothing has been scanned yet.
        Assert.False(Navigation.FindPath(default, new(1, 0, 0), corners));

        var area = BuildStage();
        Assert.False(Navigation.FindPath(new(0, 0, 5), new(6.5f, 0, 7), corners));      // the closed yard
        Assert.False(Navigation.FindPath(new(0, 0, 5), new(0, 0, 14), corners));        // beyond the field
        Assert.True(IsFree(Navigation.NearestFree(new(-4, 0, 0.1f))));

        // With its area the scan is gone too: no path is found, and `NearestFree` hands back the
        // point as it came, even inside the wall.
        area.DestroyNow();
        Assert.False(Navigation.FindPath(new(0, 0, 5), new(1, 0, 5), corners));
        Assert.Equal(new(-4, 0, 0.1f), Navigation.NearestFree(new(-4, 0, 0.1f)));
    }

    [Fact]
    public void Twenty_hunters_come_through_a_door_and_surround_the_hero_without_touching()
    {
        const int heroes = 1, hunters = 4;
        using var world = new World();
        BuildStage();
        var hero = Walker("hero", new(-2, 0, 5), heroes, 0);
        var pack = Enumerable.Range(0, 20).Select(Hunter).ToArray();

        for (int frame = 0; frame < 10 * 60; frame++)
            foreach (var hunter in pack)
            {
                Walk(hunter, hero.Position);
                // Hunters move one after the other, so this compares the new place of one with
                // where the others stand right now. The hero is included.
                var near = pack.Append(hero).Where(other =>
                    other != hunter && Vector3.Distance(other.Position, hunter.Position) <= 0.45f);
                Assert.False(near.Any(), $"They walk into each other in frame {frame}");
            }

        Assert.All(pack, hunter => Assert.InRange(Vector3.Distance(hunter.Position, hero.Position), 0.5f, 3));
        // The hero avoids nobody, so the crowd around him must not bend his step: 3 / 60 = 0.05
        // straight along z.
        var step = hero.Step(hero.Position + new Vector3(0, 0, 4), 3, 1 / 60f);
        Expect.Near(new(0, 0, 0.05f), step, 1e-5f, "A hero walks exactly");

        // Four rows of five, 1.5 apart across, from z = −4 back to −7 and so on the far side of
        // the door. The division is one of integers.
        static AvoidanceAgent Hunter(int i) =>
            Walker("hunter", new(i % 5 * 1.5f - 3, 0, -4 - i / 5), hunters, heroes | hunters);
    }

    // In the open all find a place. At a wall eight don't fit, and the others keep moving.
    [Theory]
    [InlineData("in the open", 5, 8)]
    [InlineData("at a wall", 1, 5)]
    public void Who_comes_late_takes_another_place_around_the_hero(string where, float heroZ, int places)
    {
        // `reach` is both the distance at which a hunter stops and the one handed to `Step` as its
        // goal.
        const float reach = 1.1f, frame = 1 / 60f;
        using var world = new World();
        BuildStage();
        // At z = 1 the wall begins only 0.5 behind the hero, which takes away the places on that
        // side.
        var hero = Walker("hero", new(-3, 0, heroZ), layer: 1, avoids: 0);
        var pack = Enumerable.Range(0, 8).Select(Hunter).ToList();

        for (float passed = 0; passed < 12; passed += frame)
            foreach (var hunter in pack)
                if (Reaches(hunter)) hunter.Velocity = default;
                else hunter.Position += hunter.Step(hero.Position, 2.5f, frame, within: reach);
        Expect.AtLeast(places, pack.Count(Reaches), where);

        static AvoidanceAgent Hunter(int i)
        {
            var hunter = Walker("hunter", new(i % 4 - 4, 0, 8 + i / 4), layer: 4, avoids: 5);
            hunter.radius = 0.35f;
            // Asks one radius ahead in the direction of the step, so that the body and not just
            // its centre stays out of the wall.
            hunter.Ground = (point, way) => IsFree(point + hunter.radius * way);
            return hunter;
        }

        bool Reaches(AvoidanceAgent hunter) => Vector3.Distance(hunter.Position, hero.Position) <= reach;
    }

    static void Walk(AvoidanceAgent hunter, Vector3 to)
    {
        var from = hunter.Position;
        var path = hunter.Object.Get<PathSeeker>()!.Find(from, to)!;
        if (Vector3.Distance(from, to) < 1)
        {
            hunter.Velocity = default;
            return;
        }
        // Corners within 0.4 are passed over so that a hunter doesn't hang at one it has
        // practically reached. The goal is at least 1 away here, so its own corner is still left
        // to be found.
        var next = path.Find(corner => corner != from && Vector3.Distance(corner, from) > 0.4f);
        var step = hunter.Step(next, 3, 1 / 60f);
        Assert.InRange(step.Length(), 0, 3.001f / 60);
        // A step that would end in a wall is dropped, and the hunter tries again in the next
        // frame.
        if (IsFree(from + step)) hunter.Position += step;
    }

    static AvoidanceAgent Walker(string name, Vector3 position, int layer, int avoids)
    {
        var o = new SceneObject(name);
        o.Placement.Position = position;
        o.Add<PathSeeker>();
        var agent = o.Add<AvoidanceAgent>();
        agent.layer = layer;
        agent.avoids = avoids;
        return agent;
    }
}
