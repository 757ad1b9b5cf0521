namespace Velmora.Battle;

/// <summary>On a unit's model: what the events and marks of its clips call. Outside a battle they do nothing.</summary>
public sealed class EnityAnimationEventHandler : Component
{
    /// <summary>With this many effects playing, nobody misses the dust of the monsters' feet.</summary>
    const int BusyPicture = 40;

    static readonly Vector3 cameraForce = new(0.1f, 0.1f, 0);

    /// <summary>A step's dust, with a sound if it is heavy. The hero's steps sound like the map's ground.</summary>
    [Authored] public SceneObject? fxFootstep;

    readonly List<EntityPropertyKeepeer> listInvisibleProperty = [];

    Entity? owner => field ??= Object.GetAbove<Entity>();

    [Bindable]
    public void FootStep()
    {
        if (owner is null || (!owner.HasController && FXHandler.activeFX.Count > BusyPicture)) return;
        FXHandler.CreateInstance(fxFootstep, owner.Position, Math.Max(1, 2 * owner.radius));
        if (owner.HasController) AudioSystem.PlayAudio(BattleMap.instance?.look?.stepSound, Placement);
    }

    [Bindable]
    public void Step(string foot) => FootStep();

    [Bindable]
    public void ShakeCamera(float duration)
    {
        if (owner is not null) CameraShake.SetValues(cameraForce, duration);
    }

    /// <summary>The figure hits the ground. Only a death shows it; skills bring their own effects.</summary>
    [Bindable]
    public void Thud()
    {
        if (owner is { IsDead: true }) owner.deathEffects?.ShowFall();
    }

    /// <summary>The unit is gone, under the ground or into thin air, until "Visible".</summary>
    [Bindable]
    public void Invisible()
    {
        if (owner is null) return;
        owner.SetVisible(false, false);
        listInvisibleProperty.Add(owner.AddProperty(EntityProperty.Invincible));
        listInvisibleProperty.Add(owner.AddProperty(EntityProperty.TargetDisable));
    }

    [Bindable]
    public void Visible()
    {
        if (owner is null) return;
        owner.SetVisible(true, true);
        foreach (var keeper in listInvisibleProperty) owner.RemoveProperty(keeper);
        listInvisibleProperty.Clear();
    }
}
