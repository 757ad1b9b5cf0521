namespace Velmora.DevTools;

/// <summary>
/// A component to debug with: put it on any object and set
/// breakpoints here, to see when and by whom its hooks are called.
/// </summary>
public sealed class MonoDebuging : Component
{
    protected override void OnStarted() { }
    protected override void OnFrame() { }
    protected override void OnEnabled() { }
    protected override void OnDisabled() { }
    protected override void OnDestroyed() { }
}
