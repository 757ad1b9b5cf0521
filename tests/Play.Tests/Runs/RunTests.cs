using Velmora.Data;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

public class RunTests
{
    [Fact]
    public void First()
    {
        using var player = new Runner();
        player.OpenAll();
        player.Begin();
        player.WinRun();
        player.LeaveResult();
        player.AssertAccountEqualsFreshSignIn();
    }
}
