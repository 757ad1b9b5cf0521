using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Behaviour on a scene object. Override the hooks that are needed; the others cost nothing.
/// Between <see cref="OnEnabled"/> and <see cref="OnStarted"/> the creator fills the component in.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true, isStarted;
    readonly Hooks hooks;
    internal HookSlots Slots = HookSlots.None;

    protected Component() => hooks = HookTable.Of(GetType());

    /// <summary>The scene object that carries this component.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public Placement Placement => Object.Placement;

    /// <summary>The place of the object in the world.</summary>
    public Vector3 Position { get => Placement.Position; set => Placement.Position = value; }

    public override string Name { get => Object.Name; set => Object.Name = value; }

    /// <summary>The component's own switch. The component works while <see cref="IsOn"/>.</summary>
    [Bindable]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            if (Object is not { IsAwake: true }) return;
            Create();
            Apply();
        }
    }

    /// <summary>Whether the component works: it is switched on, and its object is active in the scene.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Whether the component should work, which <see cref="Apply"/> sees to.</summary>
    bool IsDue => enabled && Object.IsAwake && !IsDestroyed;

    /// <summary>Whether <see cref="OnCreated"/> has run, so that <see cref="OnDestroyed"/> will too.</summary>
    internal bool HasWoken { get; private set; }

    internal bool HearsTriggers => (hooks & Hooks.Trigger) != 0;

    // ---- hooks ----

    /// <summary>Called once, when its object is first active in the scene, even if the component is disabled.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }

    /// <summary>
    /// Called once, before the first physics, frame or late hook; never inside the call that activated the object.
    /// </summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnPhysics() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLate() { }
    protected internal virtual void OnTriggerEntered(Collider other) { }

    /// <summary>Called once when the component is destroyed, but only if <see cref="OnCreated"/> has run.</summary>
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnPaused(bool paused) { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnQuitting() { }

    // ---- routines ----

    /// <summary>Runs the routine's first part at once and the rest frame by frame while the object is active.</summary>
    public Routine Run(IEnumerator<Wait?> steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAll(this);

    // ---- called by the object ----

    /// <summary>
    /// Called when the object's layer changes, for components that are registered by layer, such as colliders.
    /// </summary>
    internal virtual void LayerChanged(int before) { }

    internal void Create()
    {
        if (HasWoken || IsDestroyed) return;
        HasWoken = true;
        try { OnCreated(); } catch (Exception e) { Log.Exception(e, this); }
    }

    /// <summary>
    /// Updates <see cref="IsOn"/> from the object and the own switch, and calls the enabled or disabled hook.
    /// </summary>
    internal void Apply()
    {
        // A finger lets go of the component while that can still hear of it. The answer may change what is due.
        if (IsOn && !IsDue && this is IPointerHandler) PointerTracks.LetGo(this);
        bool on = IsDue;
        if (on == IsOn) return;
        IsOn = on;
        if (on)
        {
            FrameHooks.Join(this, hooks);
            if (!isStarted && (hooks & Hooks.Started) != 0) FrameHooks.AwaitStart(this);
        }
        else FrameHooks.Leave(this, hooks);
        try { if (on) OnEnabled(); else OnDisabled(); } catch (Exception e) { Log.Exception(e, this); }
    }

    internal void Start()
    {
        if (isStarted || !IsOn) return;
        isStarted = true;
        try { OnStarted(); } catch (Exception e) { Log.Exception(e, this); }
    }

    internal void End()
    {
        if (!HasWoken) return;
        HasWoken = false;
        try { OnDestroyed(); } catch (Exception e) { Log.Exception(e, this); }
    }
}
