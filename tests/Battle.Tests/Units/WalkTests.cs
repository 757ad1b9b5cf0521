namespace Velmora.Battle.Tests;

public class WalkTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(30, true)]
    [InlineData(-45, true)]
    [InlineData(60, true)]
    public void A_hero_stops_at_a_square_wall_and_gets_past_a_slanted_one(float degrees, bool getsPast)
    {
        using var arena = new Arena();
        var wall = new SceneObject("Wall") { Layer = Layers.Number("Wall") };
        wall.Placement.Position = new(0, 0, 2);
        wall.Placement.LocalScale = new(3, 2, 0.6f);
        wall.Placement.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));
        wall.Add<BoxCollider>();
        var hero = arena.Hero();

        for (int frame = 0; frame < 150; frame++)
        {
            hero.moveBehaviour.MoveTo(EMoveType.eForceMove, hero.Position + Vector3.UnitZ);
            hero.moveBehaviour.joystickType = true;
            arena.Play(1 / 60f);
            Assert.True(BattleMap.MayStandAt(hero.Position));
        }

        if (getsPast) Assert.True(hero.Position.Z > 3.5f, $"He stands at {hero.Position}");
        else Assert.Equal(0, hero.Position.X, 0.01f);
    }
}
