namespace Brindle.CheatSystem;

/// <summary>The console as a window above the game.</summary>
public sealed class UIPopup_Cheat : UIPopup
{
    const string WindowName = nameof(UIPopup_Cheat), Template = "ABResources/UIPopup_Cheat";

    [Authored] public CheatForm form = null!;

    /// <summary>Opens and closes the console by the back-quote key. Call it every frame.</summary>
    public static void ToggleByKey()
    {
        if (!Input.IsPressed(Key.Grave)) return;
        var windows = UISystem.Instance;
        if (windows.IsOpen(WindowName))
        {
            windows.Close(WindowName);
            return;
        }
        // The game's table of windows names a template that players don't get.
        var others = windows.Definitions.Where(def => def.name != WindowName);
        windows.SetDefinitions([.. others, new(WindowName, Template, UISystem.UIDef.EType.Popup)]);
        windows.Show(WindowName);
    }

    protected override void OnStarted()
    {
        Main.Register(
            new AllOpen(), new Velmora_AddExp(), new Velmora_AddGold(), new Velmora_AddItem(), new Velmora_AddTicket(),
            new Velmora_GoToStage(), new Reset_Bingo(), new Velmora_LocalPushTest(), new Velmora_Logout(),
            new Velmora_ResetAccount(), new Ironveil_DoubleTap(), new Velmora_AddHero(), new Velmora_ClearInventory(),
            new RPG_AddHero(), new RPG_AddItem());
        form.Begin();
    }
}
