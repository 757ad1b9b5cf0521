namespace Velmora.Battle;

/// <summary>What the scene shows of the fight besides its units and their effects.</summary>
public partial class BattleScene
{
    /// <summary>The ring below the hero and his pets.</summary>
    [Authored] public EntityPlayerIndicator? entityPlayerIndicator;

    /// <summary>The ring below the hero's target.</summary>
    [Authored] public GroundMark? entityTargetIndicator;

    public DamageTextController? Numbers => DamageTextController.Instance;
    public HurtScreenEdge? HurtEdge => Numbers?.hurtEdge;

    /// <summary>For a change of stage: nothing of the last fight may linger in the picture.</summary>
    public void ClearFeedback()
    {
        Numbers?.Clear();
        HurtEdge?.Enabled = false;
        CameraShake.SetValues(Vector3.Zero, 0);
    }

    /// <summary>Gives the player's hero his own ring and that of his target.</summary>
    public void AddMarkers(Unit hero)
    {
        EntityPlayerIndicator.AttachTo(hero);
        hero.Object.Get<EntityTargetIndicator>()?.Init(entityTargetIndicator?.Copy(Object));
    }
}
