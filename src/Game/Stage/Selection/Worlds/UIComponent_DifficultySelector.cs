using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The dungeon's difficulties on a carousel. Hidden when there is nothing to choose.</summary>
public sealed class UIComponent_DifficultySelector : UiComponent
{
    [Authored] public ScrollSelector scroll = null!;

    /// <summary>The template of an entry. Its first text gets the name.</summary>
    [Authored] public Button templateButton = null!;

    /// <summary>The pictures of the chosen entry, and of the others.</summary>
    [Authored] public Sprite chosenLook = null!, otherLook = null!;

    public Action<EDifficulty>? onChangeDifficulty;

    readonly List<Button> entries = [];

    public EDifficulty curDifficulty { get; private set; } = EDifficulty.eEnd;
    public IReadOnlyList<EDifficulty> listDifficulty { get; private set; } = [];

    public void BuildDifficultyUI(EDifficulty difficulty)
    {
        var known = GameInfoManager.Instance.stage.GetStageGroup(Velmora_StageSelect.Dungeon)?.listDifficulty ?? [];
        curDifficulty = difficulty;
        listDifficulty = known;
        Object.Active = known.Count > 1;
        scroll.RemoveItems();
        entries.Clear();
        foreach (var offered in known)
        {
            var entry = scroll.AddItem(templateButton);
            entry.Object.GetBelow<Text>(inactiveToo: true)?.SetKey(offered);
            entries.Add(entry);
        }
        scroll.Begin(known.IndexOf(difficulty), OnSelectChange);
        ShowChosen();
    }

    void OnSelectChange(int index)
    {
        curDifficulty = listDifficulty[index];
        ShowChosen();
        onChangeDifficulty?.Invoke(curDifficulty);
    }

    void ShowChosen()
    {
        foreach (var (entry, difficulty) in entries.Zip(listDifficulty))
            entry.Object.Get<Image>()?.Sprite = difficulty == curDifficulty ? chosenLook : otherLook;
    }
}
