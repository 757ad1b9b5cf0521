/*
 * Asks physics about rays, flying balls and touches against one shape at a time and compares the
 * distances with values worked out by hand. `Shape` makes each collider under an object that is
 * turned and scaled unevenly, so the answers are right only if both are taken into account. No
 * case runs a frame: colliders must be found as soon as they exist and in the state they have at
 * that moment.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class PhysicsTests
{
    static readonly int all = Physics.AllLayers;

    /// <summary>A shape of about one unit at the origin, turned and scaled by its object.</summary>
    static Collider Shape(string kind)
    {
        var o = new SceneObject(kind);
        // The turn lays the doubled x axis along the world's z, which makes the box 2 long in z.
        // Round shapes stay round and take the doubled scale for their radius.
        o.Placement.LocalScale = new(2, 1, 1);
        o.Placement.Yaw = 90;
        switch (kind)
        {
            case "box": return o.Add<BoxCollider>();                 // 1 × 1 × 2 in the world
            case "sphere": return o.Add<SphereCollider>();           // radius 1
            case "capsule":                                          // radius 0.5, from −1.5 to 1.5
                var capsule = o.Add<CapsuleCollider>();
                capsule.Radius = 0.25f;
                capsule.Height = 3;
                return capsule;
            default:                                                 // 2 × 1 at height 0
                var mesh = o.Add<MeshCollider>();
                mesh.SetSurface(
                    [new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f), new(0.5f, 0, 0.5f), new(-0.5f, 0, 0.5f)],
                    [0, 1, 2, 0, 2, 3]);
                return mesh;
        }
    }

    // Straight down from 5 above, and from the side at the height 0.2; −1 = no hit.
    [Theory]
    [InlineData("box", 0.4f, 0.9f, 4.5f, 4.5f)]
    [InlineData("box", 0.6f, 0f, -1, 4.5f)]
    [InlineData("sphere", 0f, 0f, 4, 4.0202f)]
    [InlineData("sphere", 0.8f, 0.8f, -1, 4.4343f)]
    [InlineData("capsule", 0f, 0f, 3.5f, 4.5f)]
    [InlineData("capsule", 0.4f, 0f, 3.7f, 4.5f)]
    [InlineData("mesh", 0.4f, 0.9f, 5, -1)]
    [InlineData("mesh", 0.6f, 0f, -1, -1)]
    public void Rays_meet_each_shape_where_it_is(string kind, float x, float z, float down, float aside)
    {
        using var world = new World();
        var shape = Shape(kind);
        // For the sphere, a ray from the side at height 0.2 meets it at 5 − √(1 − 0.04) = 4.0202.
        // For the capsule, 0.4 off the axis, the cap is at 1 + √(0.25 − 0.16) = 1.3, so the way
        // down is 3.7.
        Check(new(new(x, 5, z), -Vector3.UnitY), down);
        Check(new(new(-5, 0.2f, z), Vector3.UnitX), aside);

        void Check(Ray ray, float expected)
        {
            bool hits = Physics.RayHit(ray, all, out var hit);
            Assert.Equal(expected, hits ? hit.Distance : -1, 0.001);
            Assert.Equal(hits, shape.RayHit(ray, out _));
            // A limit just short of the hit must hide it. Where no hit is expected the limit is
            // negative, and there is none either.
            Assert.False(Physics.RayHit(ray, all, out _, limit: expected - 0.01f));
            if (!hits) return;
            // The normal has to face the start of the ray, and the point has to lie on the
            // surface, so that it is its own closest point.
            Expect.Below(0, Vector3.Dot(hit.Normal, ray.Direction));
            Expect.Near(shape.ClosestPoint(hit.Point), hit.Point, 0.001f);
        }
    }

    [Theory]
    [InlineData(true, 0f)]
    [InlineData(false, -1f)]
    public void A_start_inside_counts_only_when_asked_for(bool startInside, float expected)
    {
        using var world = new World();
        foreach (var kind in new[] { "box", "sphere", "capsule" })
        {
            var shape = Shape(kind);
            bool hits = Physics.RayHit(new(Vector3.Zero, Vector3.UnitZ), all, out var hit, startInside: startInside);
            Assert.Equal(expected, hits ? hit.Distance : -1);
            // Starts outside and flies away from the shape, so `startInside` must make no
            // difference.
            Assert.False(Physics.RayHit(new(new(0, 0, 3), Vector3.UnitZ), all, out _, startInside: startInside));
            // Removes the shape at once; it would otherwise still be hit when the next kind is
            // asked for.
            shape.Object.DestroyNow();
        }
    }

    // A ball of radius 0.5 flies along z; box and capsule end at −1 and −0.5.
    [Theory]
    [InlineData("box", 0f, 3.5f)]
    [InlineData("box", 0.9f, 3.7f)]
    [InlineData("sphere", 0f, 3.5f)]
    [InlineData("capsule", 0f, 4f)]
    [InlineData("capsule", 1.1f, -1f)]
    public void A_flying_ball_stops_at_the_first_touch(string kind, float x, float expected)
    {
        using var world = new World();
        var shape = Shape(kind);
        bool hits = Physics.BallHit(new(new(x, 0, -5), Vector3.UnitZ), 0.5f, all, out var hit, 20);
        // The distance is that of the ball's centre. Against the box at x = 0.9 the edge is 0.4
        // aside, so the centre stops √(0.25 − 0.16) = 0.3 before it, at −1.3, after 3.7.
        Assert.Equal(expected, hits ? hit.Distance : -1, 0.002);
        // A ball that touches the shape from the start gets no hit from `BallHit`; only `Touches`
        // reports it.
        Assert.False(Physics.BallHit(new(new(0, 0, -0.9f), Vector3.UnitZ), 0.5f, all, out _, 20));
        Assert.True(Physics.Touches(new(0, 0, -0.9f), 0.5f, all));
        Assert.False(Physics.Touches(new(0, 0, -1.6f), 0.5f, all));
    }

    [Fact]
    public void Questions_see_moves_sizes_and_layers_of_the_same_moment()
    {
        using var world = new World();
        var carrier = new SceneObject("carrier");
        var ball = new SceneObject("ball", carrier).Add<SphereCollider>();
        var down = new Ray(new(3, 5, 0), -Vector3.UnitY);
        int wall = 1 << Layers.Define("Wall");

        Assert.False(Physics.RayHit(down, all, out _));
        // Moves the parent, not the ball, and the next question must already see it: the top of
        // the ball is at 0.5, hence 4.5.
        carrier.Placement.Position = new(3, 0, 0);
        Assert.True(Physics.RayHit(down, all, out var hit));
        Assert.Equal(4.5f, hit.Distance);
        ball.Radius = 1;
        Assert.True(Physics.RayHit(down, all, out hit));
        Assert.Equal(4, hit.Distance);
        Assert.False(Physics.RayHit(down, wall, out _));
        ball.Object.Layer = Layers.Number("Wall");
        Assert.True(Physics.RayHit(down, wall, out _));
        // Switched off, the collider is missed both by the search through the world and when it is
        // asked directly.
        ball.Enabled = false;
        Assert.False(Physics.RayHit(down, wall, out _));
        Assert.False(ball.RayHit(down, out _));
    }
}
