using System.Reflection;

namespace Velmora.Engine;

/// <summary>The calls that content has bound to an event.</summary>
public abstract class EventBindings
{
    internal EventCall[] Written { get; set; } = [];

    private protected E CopyBindingsTo<E>(E copy) where E : EventBindings
    {
        copy.Written = Written.Length == 0 ? [] : Array.ConvertAll(Written, static call => call.CopyWithTree());
        return copy;
    }

    private protected D? Join<D>(Func<EventCall, D> make) where D : Delegate =>
        Written.Length == 0 ? null : (D?)Delegate.Combine(Array.ConvertAll<EventCall, Delegate>(Written, make.Invoke));
}

/// <summary>One method that content wants called.</summary>
/// <param name="Target">The object whose method is called.</param>
/// <param name="HasArgument">
/// The method gets the argument that content has written. If not,
/// it gets the event's own value, or nothing when it takes nothing.
/// </param>
/// <param name="Argument">The argument that content has written: a constant, or the sending component.</param>
sealed record EventCall(EngineObject Target, MethodInfo Method, bool HasArgument, object? Argument)
{
    public EventCall CopyWithTree() =>
        this with
        {
            Target = TreeCopier.Follow(Target),
            Argument = Argument is EngineObject o ? TreeCopier.Follow(o) : Argument,
        };

    public Action ToAction()
    {
        if (!HasArgument) return Method.CreateDelegate<Action>(Target);
        var type = Method.GetParameters()[0].ParameterType;
        var call = Method.CreateDelegate(typeof(Action<>).MakeGenericType(type), Target);
        return ((Constant)Activator.CreateInstance(typeof(Constant<>).MakeGenericType(type), call, Argument)!).Call;
    }

    public Action<T> ToAction<T>()
    {
        if (!HasArgument && Method.GetParameters().Length == 1) return Method.CreateDelegate<Action<T>>(Target);
        var call = ToAction();
        return _ => call();
    }

    abstract class Constant { public abstract void Call(); }

    sealed class Constant<A>(Action<A> call, A argument) : Constant
    {
        public override void Call() => call(argument);
    }
}
