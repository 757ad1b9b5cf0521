namespace Velmora.Battle;

/// <summary>On a unit's model: what the events and marks of its clips call. Outside a battle they do nothing.</summary>
public sealed class EnityAnimationEventHandler : Component
{
    /// <summary>With this many effects playing, monsters' steps raise no dust: nobody would miss it.</summary>
    const int BusyPicture = 40;

    /// <summary>Seconds: of steps that follow each other faster, only every second one is heard.</summary>
    const double QuickStep = 0.25;

    static readonly Vector3 cameraForce = new(0.1f, 0.1f, 0);

    /// <summary>The dust that a step raises; none = no dust.</summary>
    [Authored] public SceneObject? fxFootstep;

    /// <summary>The sound of a step, for heavy feet only. The hero's steps sound like the ground of the map.</summary>
    [Authored] public AudioInstance? stepSound;

    readonly List<EntityPropertyKeepeer> listInvisibleProperty = [];
    double lastStep;
    bool wasHeard;

    Entity? owner => field ??= Object.GetAbove<Entity>();

    [Bindable]
    public void FootStep()
    {
        if (owner is null || (!owner.HasController && FXHandler.activeFX.Count > BusyPicture)) return;
        FXHandler.CreateInstance(fxFootstep, owner.Position, Math.Max(1, 2 * owner.radius));
        var sound = owner.HasController ? BattleMap.instance?.look?.stepSound : stepSound;
        if (IsHeard()) AudioSystem.PlayAudio(sound, Placement);
    }

    bool IsHeard()
    {
        bool isQuick = Clock.GameTime - lastStep < QuickStep;
        lastStep = Clock.GameTime;
        return wasHeard = !(isQuick && wasHeard);
    }

    [Bindable]
    public void Step(string foot) => FootStep();

    [Bindable]
    public void ShakeCamera(float duration)
    {
        if (owner is not null) CameraShake.SetValues(cameraForce, duration);
    }

    /// <summary>
    /// Called by a clip's mark as the figure hits the ground. Only a death shows it; skills bring their own effects.
    /// </summary>
    [Bindable]
    public void Thud()
    {
        if (owner is { IsDead: true }) owner.deathEffects?.ShowFall();
    }

    /// <summary>Called by a clip's mark as the unit disappears, as when it digs itself in, until "Visible".</summary>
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
