using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// The window in which a run is chosen. Set the dungeon type before opening it: it shows the panel for that type.
/// </summary>
public sealed partial class Velmora_StageSelect : UIScene
{
    [Authored] public StageSelectPanel? worldMode, survialMode, eliteMode;

    static Velmora_StageSelect? _instance;

    /// <summary>The open window, from its first frame on.</summary>
    public static Velmora_StageSelect? Instance => _instance.OrNone();

    /// <summary>The kind of dungeon for which the window is opened.</summary>
    public static ref DungeonType Dungeon => ref dungeon.Value;
    static readonly PerRun<DungeonType> dungeon = new(DungeonType.WORLD);

    StageSelectPanel? shownPanel;

    protected override void OnStarted()
    {
        _instance = this;
        shownPanel = Dungeon switch
        {
            DungeonType.WORLD => worldMode,
            DungeonType.SURVIVAL => survialMode,
            DungeonType.ELITE => eliteMode,
            _ => null,
        };
        foreach (var panel in (ReadOnlySpan<StageSelectPanel?>)[worldMode, survialMode, eliteMode])
            panel.SetVisible(panel == shownPanel);
    }

    public override void OnESC()
    {
        if (shownPanel) shownPanel.OnClickBack(); else Close();
    }

    /// <summary>Closes the window; the lobby is shown again.</summary>
    public static void ExitToLobby() => Instance?.Close();
}
