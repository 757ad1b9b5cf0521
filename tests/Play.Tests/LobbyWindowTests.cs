/*
 * Loads the figure of each avatar and pet in the current tables and fails with the ID of the first
 * that lacks an Animator. The constructor enters the lobby beforehand, and Dispose ends the
 * runtime.
 */
namespace Velmora.Play.Tests;

/// <summary>What a finger does in the lobby's windows.</summary>
public sealed class LobbyWindowTests : IDisposable
{
    const float FrameTime = 0.1f;

    public LobbyWindowTests() => RichAccount.EnterLobby(Parts.Headless());

    public void Dispose() => Runtime.End();

    static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    [Fact]
    public void Everyone_in_the_tables_has_a_figure()
    {
        var units = GameInfoManager.Instance.unit;
        foreach (var avatar in units.table_Avatar.GetCurrent().Values)
            Assert.True(avatar.LoadAsset()?.Get<Animator>() is not null, $"Costume {avatar.ID}");
        foreach (var pet in units.table_Pet.GetCurrent().Values)
            Assert.True(pet.LoadModel()?.Get<Animator>() is not null, $"Pet {pet.ID}");
    }
}
