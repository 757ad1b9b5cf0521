using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A win panel that counts the run's experience up, and waits for a choice at each level gained.</summary>
public sealed class Velmora_CanvasWin : UiComponent
{
    /// <summary>The part of a level that is counted in one frame.</summary>
    const float StepShare = 0.05f;

    [Authored] public Text level = null!;
    [Authored] public Bar exp = null!;

    /// <summary>The panel that is shown for each level gained. The count waits while it is active.</summary>
    [Authored] public SceneObject ability = null!;

    /// <summary>The panel that is shown when the count has ended.</summary>
    [Authored] public SceneObject panelNextScene = null!;

    [Authored] public Button nextScene = null!;

    long knownExp;

    static StagePlayData PlayData => GameDataManager.Instance.data.playData;
    static ExpTableManager Levels => GameInfoManager.Instance.roguelikeExp;

    protected override void OnCreated() => nextScene.Click.Listen(GoToNextScene);

    protected override void OnEnabled()
    {
        ability.Active = true;
        panelNextScene.Active = false;
        knownExp = PlayData.rogueLikeExp;
        DisplayLevelExp(PlayData.level, knownExp);
    }

    protected override void OnFrame()
    {
        if (ability.Active) return;
        var run = PlayData;
        long span = Levels.GetLevelupExp(run.level);
        if (span == 0 || knownExp == run.rogueLikeExp)
        {
            panelNextScene.Active = true;
            return;
        }
        long step = Math.Max(1, (long)(span * StepShare));
        knownExp += Math.Min(run.rogueLikeExp - knownExp, step);
        if (knownExp >= Levels.GetTotalLevelupExp(run.level))
        {
            run.stageData.rogueLikeLevel = run.level + 1;
            ability.Active = true;
        }
        DisplayLevelExp(run.level, knownExp);
    }

    public void DisplayLevelExp(int level, long totalExp)
    {
        this.level.Content = level.ToString();
        long span = Levels.GetLevelupExp(level);
        exp.Value = span == 0 ? 0 : (float)(totalExp - Levels.GetTotalExp(level)) / span;
    }

    /// <summary>Logs an error, since no scene follows this panel.</summary>
    public void GoToNextScene() => Debug.LogError("이거 안쓰는 Script라 생각되어 아래 내용 주석");
}
