using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Base of the notices of a new world or dungeon: picture, name, description, then what it brings.</summary>
public abstract class NewContentPopup : UIPopup
{
    /// <summary>The pause between two of the things that appear in the grid.</summary>
    protected static Wait Pause => Wait.RealSeconds(0.1f);

    [Authored] public Button btnClose = null!;
    [Authored] public Image image = null!;
    [Authored] public Text textWorldName = null!, textDungeonDesc = null!;
    [Authored] public SceneObject grid = null!;

    protected override void OnStarted() => btnClose.Click.Listen(Close);

    /// <summary>
    /// Shows what the content brings. Called at the end of the opening
    /// animation, which plays again when the popup is uncovered.
    /// </summary>
    [Bindable]
    public void CreateGrid()
    {
        grid.DestoryAllChildren(recycle: false);
        Run(FillGrid());
    }

    protected abstract IEnumerator<Wait?> FillGrid();

    protected void ShowPicture(string path) => image.Sprite = ResourceManager.LoadOrCache<Sprite>(path, true);
}
