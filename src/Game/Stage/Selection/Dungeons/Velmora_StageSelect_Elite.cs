namespace Velmora.Stage;

/// <summary>The panel of the elite dungeon, which the current hero plays alone.</summary>
public sealed class Velmora_StageSelect_Elite : SpecialDungeonPanel
{
    [Authored] public UIComponent_BottomChartList_CharDisplay charDisplay = null!;

    /// <summary>The note that takes the place of the play button while a locked hero is chosen.</summary>
    [Authored] public SceneObject lockedNote = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        charDisplay.SetData(Hero);
        if (!Hero.IsEnablePlay) ShowPlay(false);
    }

    protected override void OnHeroChosen(long uidChar)
    {
        charDisplay.SetData(Hero);
        ShowPlay(Hero.IsEnablePlay);
    }

    void ShowPlay(bool mayPlay)
    {
        play.SetVisible(mayPlay);
        lockedNote.Active = !mayPlay;
    }

    protected override void Enter() => StartRun();
}
