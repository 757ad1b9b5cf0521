namespace Velmora.Engine;

/// <summary>
/// Something that happens on a component, and what is to follow: first the calls written in content, in their order, then the listeners of code.
/// Targets hear it also while they are inactive. One that fails costs nobody else his turn.
/// </summary>
/// <remarks>Content writes "OnClickOK", "#Panel.Deactivate" or "OpenPage(2)", or a list of these; see <see cref="EventCall"/>.</remarks>
public sealed class ContentEvent : EventBindings, ICopied<ContentEvent>
{
    Action? listeners, calls;

    public void Raise()
    {
        (calls ??= Join(call => call.ToAction())).CallEach();
        listeners.CallEach();
    }

    /// <summary>Something follows when it is raised.</summary>
    public bool IsBound => listeners is not null || Written.Length > 0;

    /// <summary>How many things follow.</summary>
    public int Followers => Written.Length + (listeners?.GetInvocationList().Length ?? 0);

    public void Listen(Action listener) => listeners += listener;
    public void Unlisten(Action listener) => listeners -= listener;

    /// <summary>Forgets the listeners of code. What content has bound stays.</summary>
    public void Clear() => listeners = null;

    public ContentEvent CopyWithTree() => CopyBindingsTo(new ContentEvent());
}

/// <summary>A <see cref="ContentEvent"/> that tells a value, such as the new text of an input field.</summary>
public sealed class ContentEvent<T> : EventBindings, ICopied<ContentEvent<T>>
{
    Action<T>? listeners, calls;

    public void Raise(T value)
    {
        (calls ??= Join(call => call.ToAction<T>())).CallEach(value);
        listeners.CallEach(value);
    }

    /// <inheritdoc cref="ContentEvent.IsBound"/>
    public bool IsBound => listeners is not null || Written.Length > 0;

    public void Listen(Action<T> listener) => listeners += listener;
    public void Unlisten(Action<T> listener) => listeners -= listener;

    /// <inheritdoc cref="ContentEvent.Clear"/>
    public void Clear() => listeners = null;

    public ContentEvent<T> CopyWithTree() => CopyBindingsTo(new ContentEvent<T>());
}
