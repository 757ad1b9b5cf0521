using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>Base of the elite and the survival panel: one ticket starts a new run, always in the first world.</summary>
public abstract class SpecialDungeonPanel : StageSelectPanel
{
    [Authored] public UIComponent_CharToggleGroup charToggleGroup = null!;

    /// <summary>The dungeon's name, and how many of its tickets the account holds.</summary>
    [Authored] public Text textName = null!, ticketCount = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);

    public EWorld selectedWorld { get; private set; }

    long Tickets => Data.inventory.GetItemCount(dungeonDef.TicketID);

    public bool IsTicketEnough() => Tickets >= 1;

    protected override void OnStarted()
    {
        base.OnStarted();
        textName.SetKeyArgs(new(dungeonDef.nameKey));
        OnWorldChange((EWorld)charLastPlayData.PlayWorldID);
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);
    }

    protected override void OnDestroyed() =>
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);

    protected override void OnFrame()
    {
        if (dcInventory.Check(Data.inventory.dfItem)) ticketCount.Content = Tickets.ToString();
    }

    public void OnWorldChange(EWorld world)
    {
        selectedWorld = world;
        play.SetVisible(Data.IsPlayEnableWorld(dungeonDef.DungeonType, EDifficulty.eNormal, world));
    }

    void OnCharChange(GameEventSystem.EventInfo? info)
    {
        if (info is CharChangeEventInfo change) OnHeroChosen(change.uidChar);
    }

    protected abstract void OnHeroChosen(long uidChar);

    public sealed override void OnClickPlay()
    {
        if (IsStarting) return;
        if (IsTicketEnough()) Enter(); else MessageBoxes.Tell(NoTicketText);
    }

    /// <summary>Starts the run. Called when the account holds a ticket.</summary>
    protected abstract void Enter();

    protected void StartRun(List<PLAY_GAME_REQ.ReserveCharData>? reserve = null) =>
        StartRun(EDifficulty.eNormal, EWorld.eWorld1, chapterNo: 0, reserve: reserve);
}
