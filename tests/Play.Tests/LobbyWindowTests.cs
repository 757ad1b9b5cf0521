using System.Numerics;
using Velmora.Account;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Screens;
using Velmora.Ui;

namespace Velmora.Play.Tests;

/// <summary>What a finger does in the lobby's windows.</summary>
public sealed class LobbyWindowTests : IDisposable
{
    const float FrameTime = 0.1f;

    public LobbyWindowTests() => RichAccount.EnterLobby(Parts.Headless());

    public void Dispose() => Runtime.End();

    static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    [Fact]
    public void A_finger_that_moves_turns_the_hero_and_one_that_trembles_does_not()
    {
        Runtime.Step(FrameTime);
        var hero = Scenes.FindAll<LobbyEntity>().Find(e => e.IsOn)!;
        InputFeed.Press(0, Middle);
        Runtime.Step(FrameTime);
        Drag(hero, 20);                               // from here on it is a drag
        Assert.Equal(-26, Drag(hero, 20, 6), 0.1f);
        Assert.Equal(0, Drag(hero, 3, -3, 4), 0.1f);
        InputFeed.Release(0);
    }

    [Fact]
    public void Everyone_in_the_tables_has_a_figure()
    {
        foreach (var avatar in GameInfoManager.Instance.unit.table_Avatar.GetCurrent().Values) Assert.True(avatar.LoadAsset()?.Get<Animator>() is not null, $"Costume {avatar.ID}");
        foreach (var pet in GameInfoManager.Instance.unit.table_Pet.GetCurrent().Values) Assert.True(pet.LoadModel()?.Get<Animator>() is not null, $"Pet {pet.ID}");
    }

    /// <summary>Degrees by which pixels in as many frames turn it.</summary>
    static float Drag(LobbyEntity hero, params int[] ways)
    {
        float Yaw() => (hero.stand ?? hero.Object).Placement.LocalAngles.Y;
        float before = Yaw();
        foreach (int way in ways)
        {
            InputFeed.Move(0, Input.PointerPosition + new Vector2(way, 0));
            Runtime.Step(FrameTime);
        }
        return MathF.IEEERemainder(Yaw() - before, 360);
    }
}
