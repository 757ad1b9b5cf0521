using Velmora.Stage;

namespace Velmora.Bots;

using static Velmora.Stage.Velmora_BattleScene;

/// <summary>
/// Plays a run from its first stage to its result: it fights, picks cards at random, visits angel and merchant, and
/// walks to the gate. It signs every second contract, buys nothing and refuses revivals.
/// </summary>
public sealed class Bot(Fighter fighter)
{
    /// <summary>Real seconds for which the bot looks at a panel before each click.</summary>
    const float ReadingTime = 1;

    readonly Route route = new(fighter.Luck);
    float read;

    Controls Controls => fighter.Controls;

    /// <summary>Plays on. Call it before each frame; outside a stage it does nothing.</summary>
    public void Act()
    {
        if (Instance is not { } scene || Velmora_HUD.Instance is not { } hud) Controls.Steer(Vector3.Zero);
        else if (!scene.IsPlayerAlive && Scenes.Find<Velmora_RevivalPopup>() is { IsOn: true } revival)
            Choose([revival.exit]);
        else if (!hud.IsOn) Controls.Steer(Vector3.Zero);      // the run is paused
        else if (hud.abilitySelect.IsOpen) Choose(ChoicesOf(hud.abilitySelect));
        else if (hud.merchnat.IsOpen) Choose([hud.merchnat.close]);
        else Play(scene);
    }

    void Play(Velmora_BattleScene scene)
    {
        read = 0;
        if (scene.myUnit is not { IsDead: false } hero) Controls.Steer(Vector3.Zero);
        else if (scene.battleState == BattleState.ePlayGame && Entity.HasActiveMonsters()) fighter.Fight(hero);
        else Controls.Steer(GoalIn(scene) is { } goal ? route.Toward(hero.Position, goal.Position) : Vector3.Zero);
    }

    /// <summary>
    /// Where the hero has to go. Coins and hearts come flying by
    /// themselves, and the devil stands on the way to the gate.
    /// </summary>
    static Component? GoalIn(Velmora_BattleScene scene) => scene.battleState switch
    {
        BattleState.eWin => Velmora_Stage_Bounus_Collider.enabledStageBonus.FirstOrDefault(),
        BattleState.eGateOpen => Scenes.Find<Velmora_StageGate>(),
        _ => null,
    };

    static List<Button> ChoicesOf(Velmora_AbilitySelect panel) =>
        panel.devilRoot.Active ? [panel.btnOK, panel.btnCancel] : panel.listCompAbiltiy.ConvertAll(card => card.btn);

    void Choose(List<Button> buttons)
    {
        Controls.Steer(Vector3.Zero);
        read += Clock.UnscaledFrameTime;
        if (read < ReadingTime) return;
        read = 0;
        buttons.RemoveAll(button => !button.IsOn || !button.Interactable);
        if (buttons.Count > 0) Controls.Click(buttons[fighter.Luck.Next(buttons.Count)]);
    }
}
