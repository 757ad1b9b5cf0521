using Velmora.Battle;

namespace Velmora.Stage;

// How a stage begins: with its banner, and with the boss's entrance if it has one.
public sealed partial class Velmora_BattleScene
{
    /// <summary>Share of the call to fight after which the foes begin: the player gets a head start.</summary>
    const float FoesWakeAt = 0.6f;

    /// <summary>Shows the stage's number, or the call to fight after an entrance.</summary>
    [Authored] public Animator startAnimator = null!;

    /// <summary>The wipe between two stages.</summary>
    [Authored] public StageCurtain curtain = null!;

    /// <summary>In a series of endless battles the boss is introduced only once.</summary>
    static bool IsRematch => PlayData.bossInfiniteBattle && UIPopup_BattleResult.infiniteBattleData.totalPlayCount != 0;

    bool IsBossEntering =>
        stage.bossEntity.OrNone() is { IsOn: true, animator: { } figure } && figure.State().IsNamed("BasicStart");

    /// <summary>The first two frames pass behind the curtain, while the units start.</summary>
    IEnumerator<Wait?> Introduce()
    {
        yield return null;
        yield return null;
        if (stage.IsEnableBossDirecting && !IsRematch) PlayBossCamera();
        else ShowBanner("Velmora_Battle_Start");
    }

    /// <summary>The stage's close-up takes camera, HUD and controls away for as long as it is active.</summary>
    void PlayBossCamera()
    {
        IsBossCamTime = true;
        stage.PlayBossDirecting();
        Run(_UpdateBossDirecting());
    }

    void StopBossCamera() => stage.containerBossCam.SetVisible(false);

    IEnumerator<Wait?> _UpdateBossDirecting()
    {
        yield return null;
        while (IsBossEntering) yield return null;
        yield return Wait.RealSeconds(0.2f);

        StopBossCamera();
        ShowBanner("Velmora_Battle_StartBoss");
        yield return null;
        while (startAnimator.State().Time < FoesWakeAt) yield return null;
        IsBossCamTime = false;
    }

    void ShowBanner(string state)
    {
        startAnimator.Object.Active = true;
        startAnimator.Play(state);
    }
}
