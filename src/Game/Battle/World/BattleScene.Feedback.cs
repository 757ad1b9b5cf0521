namespace Velmora.Battle;

/// <summary>What the scene shows of the fight besides its units and their effects.</summary>
public partial class BattleScene
{
    /// <summary>The template of the ring below the hero and his pets; none = no ring.</summary>
    [Authored] public EntityPlayerIndicator? entityPlayerIndicator;

    /// <summary>The template of the ring below the hero's target; none = no ring.</summary>
    [Authored] public GroundMark? entityTargetIndicator;

    public DamageTextController? Numbers => DamageTextController.Instance;
    public HurtScreenEdge? HurtEdge => Numbers?.hurtEdge;

    /// <summary>Clears the picture for a change of stage: nothing of the last fight may linger in it.</summary>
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
