using Velmora.Data;
using Velmora.DevTools;
using Velmora.Net;

namespace Brindle.CheatSystem;

// The commands that change the account. What they do stands in the server's class Cheats.

/// <summary>Opens all heroes and chapters.</summary>
public sealed class AllOpen : BaseCheat
{
    public override bool RunOnServer() => true;
}

public sealed class Velmora_AddExp : BaseCheat
{
    public long exp { get; set; } = 10000;
    public EHeroType eHeroType { get; set; } = EHeroType.eAccount;

    public override bool RunOnServer() => true;
}

public sealed class Velmora_AddGold : BaseCheat
{
    public int amount { get; set; } = 10000;

    public override bool RunOnServer() => true;
}

public sealed class Velmora_AddItem : BaseCheat
{
    public int itemid { get; set => field = IsItem(value) ? value : throw CheatValueException.NoSuchItem(value); } = 1;
    public int amount { get; set; } = 1;
    public EItemGrade grade { get; set; } = EItemGrade.eNormal;

    public override bool RunOnServer() => true;

    static bool IsItem(int id) => GameInfoManager.Instance.item.table.Find(id) is not null;
}

/// <summary>Gives tickets of all kinds.</summary>
public sealed class Velmora_AddTicket : BaseCheat
{
    public int amount { get; set; } = 10;

    public override bool RunOnServer() => true;
}

/// <summary>Replaces the saved run by one at the given stage.</summary>
public sealed class Velmora_GoToStage : BaseCheat
{
    public EWorld world { get; set; } = EWorld.eWorld1;
    public int chpaterNum { get; set; } = 1;
    public int stageNum { get; set; } = 1;

    /// <summary>The hero's place in the account's list; that hero must be open.</summary>
    public int charIndex { get; set; }

    public override bool RunOnServer() => true;
}

public sealed class Velmora_ResetAccount : BaseCheat
{
    public override bool RunOnServer() => true;

    /// <summary>Nothing that the client holds is true afterwards, so the game starts again and signs in anew.</summary>
    public override void Send() =>
        ClientSession.Instance.Send_CHEAT_REQ(this, _ => DevProgram.RestartIn(DevGame.SceneName));
}

/// <summary>Deals a new bingo board.</summary>
public sealed class Reset_Bingo : BaseCheat
{
    public override bool RunOnServer() => true;
}
