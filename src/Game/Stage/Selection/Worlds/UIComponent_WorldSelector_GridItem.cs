using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A world on the carousel: its picture, and a lock or a star for each chapter.</summary>
public sealed class UIComponent_WorldSelector_GridItem : UiComponent
{
    [Authored] public Image img = null!;
    [Authored] public SceneObject lockImg = null!;

    /// <summary>The parent of the stars. One is lit for each chapter that the current hero has cleared.</summary>
    [Authored] public SceneObject starLst = null!;
    [Authored] public Toggle templateStar = null!;

    /// <summary>The colour that tints a locked world's picture.</summary>
    [Authored] public Colour lockedColour = Colour.White;

    public static bool IsEnableWorld(EDifficulty difficulty, EWorld world) =>
        new Chapter(difficulty, world, 1).IsOpen;

    public void SetData(EDifficulty difficulty, StageInfo firstStage)
    {
        bool isOpen = IsEnableWorld(difficulty, firstStage.World);
        img.Sprite = ResourceManager.LoadOrCache<Sprite>(firstStage.WorldImage, true);
        img.Colour = isOpen ? Colour.White : lockedColour;
        lockImg.Active = !isOpen;
        foreach (var star in starLst) star.Destroy();
        if (!isOpen) return;

        var chapters = Chapter.AllOf(difficulty, firstStage.World);
        int cleared = chapters.Count(chapter => chapter.IsCleared);
        for (int i = 0; i < chapters.Count; i++) templateStar.Copy(starLst).Value = i < cleared;
    }
}
