namespace Velmora.Engine;

/// <summary>
/// An event of a component. Raising it runs the calls written in content, in order, then the listeners from code.
/// Inactive targets are called too, and an exception in one does not stop the others.
/// </summary>
/// <remarks>Content writes "OnClickOK", "OpenPage(2)" or a list of such calls; see <see cref="EventCall"/>.</remarks>
public sealed class ContentEvent : EventBindings, ICopied<ContentEvent>
{
    Action? listeners, calls;

    public void Raise()
    {
        (calls ??= Join(call => call.ToAction())).CallEach();
        listeners.CallEach();
    }

    /// <summary>Whether the event has at least one call or listener.</summary>
    public bool IsBound => listeners is not null || Written.Length > 0;

    /// <summary>The number of calls and listeners.</summary>
    public int Followers => Written.Length + (listeners?.GetInvocationList().Length ?? 0);

    public void Listen(Action listener) => listeners += listener;
    public void Unlisten(Action listener) => listeners -= listener;

    /// <summary>Forgets the listeners of code. What content has bound stays.</summary>
    public void Clear() => listeners = null;

    public ContentEvent CopyWithTree() => CopyBindingsTo(new ContentEvent());
}

/// <summary>A <see cref="ContentEvent"/> that passes a value, such as the new text of an input field.</summary>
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
