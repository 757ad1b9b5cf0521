namespace Velmora.Play.Tests;

/// <summary>The fingers that turn the lobby's pages.</summary>
public sealed class PageSwipeTests : IDisposable
{
    readonly Visitor visitor = new() { Presses = [] };

    public PageSwipeTests()
    {
        RichAccount.EnterLobby(Parts.Headless());
        Lobby.GotoInventory();
        visitor.Wait(0.2f);
    }

    public void Dispose() => visitor.Dispose();

    static Velmora_Lobby Lobby => Velmora_Lobby.Instance!;

    // A finger on the bag's gear pulls the pages aside. Meanwhile another one opens the sheet beside the gear, or a
    // window takes the lobby's place for a while.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pages_do_not_rest_half_way_when_what_is_swiped_disappears(bool withTheLobby)
    {
        float bag = Lobby.snap.normalizePosition;
        var gear = Scenes.Find<Velmora_Inventory>()!.equipGrid;
        var start = Visitor.MiddleOf(gear);
        InputFeed.Press(0, start);
        visitor.Wait(0.1f);
        for (int way = 50; way <= 300; way += 50)
        {
            InputFeed.Move(0, start - new Vector2(way, 0));
            visitor.Wait(0.05f);
        }
        Expect.Above(bag, Lobby.snap.normalizePosition);

        if (withTheLobby) Lobby.goLobbyRoot.Active = false;
        else Tap(1, Visitor.MiddleOf(visitor.Find<Toggle>("tabMaterial")!));
        Assert.False(gear.IsOn);
        InputFeed.Release(0);
        visitor.Wait(0.1f);
        Lobby.goLobbyRoot.Active = true;
        visitor.Wait(1);

        Assert.Equal(bag, Lobby.snap.normalizePosition, 0.001f);
        Assert.True(Lobby.inventory.Value);
    }

    void Tap(int finger, Vector2 point)
    {
        InputFeed.Press(finger, point);
        InputFeed.Release(finger);
        visitor.Wait(0.1f);
    }
}
