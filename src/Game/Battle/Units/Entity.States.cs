namespace Velmora.Battle;

/// <summary>The state machine, and the one input command that waits for it.</summary>
public abstract partial class Entity
{
    readonly EntityStateBase[] states;

    /// <summary>The player's input that waits for its moment. A newer one replaces it.</summary>
    public EntityCommand? reservedCommand;

    public EntityStateBase currentState { get; private set; }

    public bool IsCurrentState<T>() where T : EntityStateBase => currentState.GetType() == typeof(T);

    /// <summary>Whether new input may interrupt what the unit is doing.</summary>
    public bool IsStateCancelEnable() => currentState.IsCancelEnable();

    /// <summary>Enters a state, even the running one. None when the running state refuses to be left.</summary>
    /// <param name="anim">The animator state to play; empty = the running one goes on.</param>
    public T? ChangeState<T>(string anim) where T : EntityStateBase
    {
        var next = StateOf<T>();
        if (!currentState.IsEnableChange(next)) return null;
        currentState.OnExitState();
        currentState = next;
        next.OnEnterState(anim);
        return next;
    }

    T StateOf<T>() where T : EntityStateBase
    {
        foreach (var state in states)
            if (state.GetType() == typeof(T)) return (T)state;
        throw new ArgumentException($"Units have no state {typeof(T).Name}");
    }

    /// <summary>Runs the command that waits, if it is of this kind.</summary>
    public bool DoReservedCommand<T>() where T : EntityCommand
    {
        if (reservedCommand is not T command) return false;
        reservedCommand = null;
        command.Do(this);
        return true;
    }
}
