namespace Velmora.Stage;

using static Velmora.Stage.Velmora_BattleScene;
using static Velmora.Stage.Velmora_Stage_Bounus_Collider;

/// <summary>Tells the player of a won stage that this spot keeps the gate shut, and shows him the way to it.</summary>
public sealed class SpotCall : Component
{
    [Authored] public Velmora_Stage_Bounus_Collider spot = null!;

    /// <summary>The key of the message.</summary>
    [Authored] public string message = "";

    /// <summary>The object with the trail and the marker, which show the way.</summary>
    [Authored] public SceneObject signs = null!;

    /// <summary>Seconds of game time until the spot calls: a hero who stands there already needs no call.</summary>
    [Authored] public float patience = 0.5f;

    float waited;
    bool hasCalled;

    /// <summary>Whether it is this spot's turn to call: of several, one calls at a time.</summary>
    bool IsAwaited =>
        Instance is { battleState: BattleState.eWin, IsWinSettled: true }
        && enabledStageBonus is [var first, ..] && first == spot;

    protected override void OnFrame()
    {
        waited = IsAwaited ? waited + Clock.FrameTime : 0;
        signs.Active = waited > patience;

        // The message is never queued behind others: it could come when the hero has been here already.
        if (!signs.Active || hasCalled || Velmora_HUD.Instance?.systemMsg is not { IsIdle: true } line) return;
        hasCalled = true;
        line.AddNewMsg(new(message), removeOldMsg: false);
        spot.figure?.Greet();
    }
}
