/*
 * Starts the game without a display and signs a guest in, once by way of the service's startup and
 * login and once by asking the game server directly. StepUntil drives the frames until each stage
 * is reached.
 */
using Velmora.DevTools;

namespace Velmora.Play.Tests;

public class LocalServerTests
{
    // Players come by the services and the entry server; a scene that is started on its own asks the game server at
    // once.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_brings_a_server_that_lets_a_guest_in(bool directly)
    {
        DevStart.Scene("Range", Parts.Headless());
        GameInfoManager.Instance.Init();
        GameInfoManager.Instance.LoadAll();
        if (!directly)
        {
            ClientSession.EndSinglePlay();
            var service = ZURAdmin.Instance;
            // Login is started from Startup's callback, so it runs only after startup has reported
            // back.
            service.Run(service.Startup(_ => service.Run(service.Login(_ => { }, null)), null));
            StepUntil(() => service.IsLoginSuccess);
        }
        var guest = new ExternalLoginID(Device.UniqueId, ELoginChannelCode.Guest, "");
        ClientSession.Instance.InitSession(guest);
        ClientSession.Instance.Send_LOGIN_REQ(guest);
        StepUntil(() => ClientSession.Instance.IsReadyForStart);
        Assert.Equal(EHeroType.eQuessa, GameDataManager.Instance.currentChar.characterType);
        Assert.False(ClientSession.IsWaiting);
        Runtime.End();
    }

    static void StepUntil(Func<bool> isDone)
    {
        // The limit is 60 seconds of real time, whereas each step advances the game by 0.02. The
        // short sleep leaves other threads time to work.
        long end = Environment.TickCount64 + 60_000;
        while (!isDone())
        {
            Assert.True(Environment.TickCount64 < end, "Nothing more happens");
            Thread.Sleep(1);
            Runtime.Step(0.02f);
        }
    }
}
