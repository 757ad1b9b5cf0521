namespace Velmora.Ui;

/// <summary>
/// One of several looks by state: each child is named after the enum member in which it is seen, or after several,
/// as in "eSeal|eStandBy". A state without a child shows nothing.
/// </summary>
public sealed class StateLooks : Component
{
    /// <summary>Shows a state's look. One that is on already is left alone, so that its animation goes on.</summary>
    public void Show<TState>(TState state) where TState : struct, Enum
    {
        string? name = Enum.GetName(state);
        foreach (var look in Object) look.Active = IsSeenIn(look.Name, name);
    }

    static bool IsSeenIn(ReadOnlySpan<char> states, ReadOnlySpan<char> state)
    {
        foreach (var range in states.Split('|'))
            if (states[range].SequenceEqual(state)) return true;
        return false;
    }
}
