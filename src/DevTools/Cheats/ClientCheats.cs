using PacketDef;
using Velmora.Net;
using Velmora.Startup;

namespace Brindle.CheatSystem;

// The commands that stay on the client.

/// <summary>Schedules a notification for a minute from now.</summary>
public sealed class Velmora_LocalPushTest : BaseCheat
{
    /// <summary>The notification's id. None of the game's own notifications has it.</summary>
    const int Id = -1;

    public override string Run()
    {
        var due = DateTime.Now.AddMinutes(1);
        LocalNotifications.Service.Schedule(new(Id, "푸시 Title", "푸시 바디", due) { Subtitle = "푸시 SubTitle" });
        return "";
    }
}

/// <summary>Signs out and quits. The next start asks how to sign in.</summary>
public sealed class Velmora_Logout : BaseCheat
{
    public override string Run()
    {
        PlatformLoginEmail.Instance.SignOut(onDone: Runtime.Quit);
        ClientSession.Instance.eLoginChannelCode = ELoginChannelCode.eNone;
        return "";
    }
}

// The other commands only take their arguments.

public sealed class AddItem : BaseCheat
{
    public enum ETest { type1, type2, type3 }

    const int HighestId = 10;

    public int itemid
    {
        get;
        set => field = value <= HighestId ? value : throw CheatValueException.NoSuchItem(value);
    } = 1;

    public ETest itemtype { get; set; }
}

public sealed class AddHero : BaseCheat
{
    public int heroid { get; set; } = 10;
}

public sealed class Ironveil_DoubleTap : BaseCheat
{
    public int doubleTapIndex { get; set; }
}

public sealed class Velmora_AddHero : BaseCheat
{
    public int heroid { get; set; } = 10;
}

public sealed class Velmora_ClearInventory : BaseCheat;

public sealed class RPG_AddHero : BaseCheat
{
    public int heroid { get; set; } = 10;
}

public sealed class RPG_AddItem : BaseCheat
{
    public int itemid { get; set; } = 1;
    public int amount { get; set; }
}
