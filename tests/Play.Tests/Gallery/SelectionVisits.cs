namespace Velmora.Play.Tests;

/// <summary>The stage selection on a cleared world, a new one, a locked one, and beyond the last.</summary>
static class SelectionVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Velmora_StageSelect new world", () => Open(101)),
        ("Velmora_StageSelect locked", () => Open(201)),
        ("Velmora_StageSelect coming soon", () => Open(301)),
    ];

    /// <param name="worldID">The chapter's number; 0 = where the hero played last.</param>
    public static SceneObject Open(int worldID)
    {
        Scenes.Find<Velmora_LobbyBattle>()!.OnClickPlay();
        var panel = Velmora_StageSelect_World.Instance!;
        panel.startSelectWorldID = worldID;
        return panel.Object;
    }
}
