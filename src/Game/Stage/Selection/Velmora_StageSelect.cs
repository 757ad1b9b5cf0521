using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The window in which a run is chosen. It shows the panel for the type of the dungeon.</summary>
public sealed partial class Velmora_StageSelect : UIScene
{
    [Authored] public StageSelectPanel? worldMode, survialMode, eliteMode;

    static Velmora_StageSelect? _instance;

    /// <summary>The open window, from its first frame on.</summary>
    public static Velmora_StageSelect? Instance => _instance.OrNone();

    /// <summary>The kind of dungeon for which the window is opened.</summary>
    public static DungeonType Dungeon => dungeon.Value;
    static readonly PerRun<DungeonType> dungeon = new(DungeonType.WORLD);

    StageSelectPanel? shownPanel;

    public static void Open(DungeonType type)
    {
        dungeon.Value = type;
        UISystem.Instance.Show(nameof(Velmora_StageSelect));
    }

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
