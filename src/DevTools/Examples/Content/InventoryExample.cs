using Velmora.Data;

namespace Velmora.DevTools;

/// <summary>Loads all tables without the game, opens a content tag, and shows how many goals quest 1 has.</summary>
public sealed class InventoryExample : Component
{
    const int QuestID = 1;

    [Authored] public Text desc = null!;

    protected override void OnStarted()
    {
        GameInfoManager.Instance.Init();
        GameInfoManager.Instance.LoadAll();
        OpenTagManager.Instance.Init();
        OpenTagManager.UpdateAllScriptTags();
        OpenTagManager.Instance.SetValue("Default", true);
        ShowCount();
    }

    protected override void OnFrame() => ShowCount();

    void ShowCount() => desc.Content = $"{GameInfoManager.Instance.quest.table.Find(QuestID)?.subQuest?.Count ?? 0}";
}
