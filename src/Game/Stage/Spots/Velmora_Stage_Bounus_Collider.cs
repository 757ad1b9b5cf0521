using Velmora.Account;
using Velmora.Battle;

namespace Velmora.Stage;

using static Velmora.Stage.Velmora_BattleScene;

/// <summary>A spot that gives the hero something when he walks into it. A won stage waits until he has.</summary>
public class Velmora_Stage_Bounus_Collider : Component
{
    /// <summary>The spots that keep the gate shut.</summary>
    public static readonly List<Velmora_Stage_Bounus_Collider> enabledStageBonus = [];

    /// <summary>The gate stays shut until the hero has visited the spot.</summary>
    [Authored] public bool mustCollide = true;

    /// <summary>The figure that stands at the spot; none = nobody does.</summary>
    [Authored] public SpotFigure? figure;

    /// <summary>Does the spot's work.</summary>
    /// <returns>True when the spot is used up.</returns>
    protected virtual bool _ProcessTrigger() => false;

    /// <summary>Does the spot's work without a walk there, once the stage is won.</summary>
    public void ForceExcute()
    {
        if (Instance?.battleState is BattleState.eWin or BattleState.eAfterWin or BattleState.eGateOpen) Visit();
    }

    protected override void OnEnabled()
    {
        if (mustCollide) enabledStageBonus.Add(this);
        if (GameDataManager.Instance.data.playData.IsLastStage) Object.Active = false;
    }

    protected override void OnDisabled() => enabledStageBonus.Remove(this);

    protected override void OnStarted() => Object.ChangeLayerAll(Object.Layer);

    protected override void OnTriggerEntered(Collider other)
    {
        if (IsOn && BoneTransform.OwnerOf(other) is { IsDead: false }) Visit();
    }

    /// <summary>Switches the spot off; its figure stays behind to say goodbye.</summary>
    protected void Close()
    {
        figure.OrNone()?.Leave();
        Object.Active = false;
    }

    public void Visit()
    {
        if (_ProcessTrigger()) Close();
    }
}
