using Velmora.Battle;

namespace Velmora.Stage;

// How a stage begins: with its banner, and with the boss's entrance if it has one.
public sealed partial class Velmora_BattleScene
{
    /// <summary>Plays "Velmora_Battle_Start" once it is enabled, and "Velmora_Battle_StartBoss" after an entrance.</summary>
    [Authored] public Animator? startAnimator;

    /// <summary>The wipe between two stages.</summary>
    [Authored] public StageCurtain? curtain;

    void BeginIntroduction() => StopBossCamera();

    public void PlayBossCamera() { }

    public void StopBossCamera() { }
}
