namespace Velmora.Engine;

/// <summary>Lets its object and all below it ignore presses and keys, as a window does while it opens.</summary>
public interface IInputLock
{
    /// <summary>Whether presses are swallowed: they reach neither the widgets here nor what lies behind them.</summary>
    bool LocksInput { get; }
}

public static class InputLock
{
    /// <summary>The nearest object upward that locks input right now.</summary>
    public static SceneObject? Above(SceneObject? from)
    {
        for (var o = from.OrNone(); o is not null; o = o.Parent)
            foreach (var part in o.Components)
                if (part is IInputLock { LocksInput: true }) return o;
        return null;
    }
}
