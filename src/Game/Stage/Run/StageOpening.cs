using Velmora.Account;
using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>How a stage begins: with its banner, or with the boss's entrance and the call to fight.</summary>
/// <param name="startAnimator">The animator that shows the stage's number and the call to fight.</param>
public sealed class StageOpening(Stage stage, Animator startAnimator)
{
    /// <summary>The part of the call to fight after which the foes begin: the player gets a head start.</summary>
    const float FoesWakeAt = 0.6f;

    bool HasEntrance => stage.IsEnableBossDirecting && !IsRematch;

    /// <summary>In a series of endless battles the boss is introduced only once.</summary>
    static bool IsRematch =>
        GameDataManager.Instance.data.playData.bossInfiniteBattle
        && UIPopup_BattleResult.infiniteBattleData.totalPlayCount != 0;

    bool IsBossEntering =>
        stage.bossEntity.OrNone() is { IsOn: true, animator: { } figure } && figure.State().IsNamed("BasicStart");

    /// <summary>Plays the opening. The first two frames pass behind the curtain, while the units start.</summary>
    public IEnumerator<Wait?> Play()
    {
        yield return null;
        yield return null;
        if (!HasEntrance)
        {
            ShowBanner("Velmora_Battle_Start");
            yield break;
        }

        PlayBossCamera();
        yield return null;
        while (IsBossEntering) yield return null;
        yield return Wait.RealSeconds(0.2f);

        StopBossCamera();
        ShowBanner("Velmora_Battle_StartBoss");
        yield return null;
        while (startAnimator.State().Time < FoesWakeAt) yield return null;
        BattleScene.Instance!.ShowsBoss = false;
    }

    /// <summary>
    /// Shows the boss in the stage's close-up, which takes camera, HUD and controls away for as long as it is active.
    /// </summary>
    void PlayBossCamera()
    {
        BattleScene.Instance!.ShowsBoss = true;
        stage.PlayBossDirecting();
    }

    void StopBossCamera() => stage.containerBossCam.SetVisible(false);

    void ShowBanner(string state)
    {
        startAnimator.Object.Active = true;
        startAnimator.Play(state);
    }
}
