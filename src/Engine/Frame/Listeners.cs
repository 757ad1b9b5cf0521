namespace Velmora.Engine;

/// <summary>Calls the listeners of an event one by one; an exception in one does not stop the others.</summary>
static class Listeners
{
    public static void CallEach(this Action? all)
    {
        foreach (var one in Delegate.EnumerateInvocationList(all))
            try { one(); } catch (Exception e) { Log.Exception(e, one.Target); }
    }

    public static void CallEach<A>(this Action<A>? all, A a)
    {
        foreach (var one in Delegate.EnumerateInvocationList(all))
            try { one(a); } catch (Exception e) { Log.Exception(e, one.Target); }
    }

    public static void CallEach<A, B>(this Action<A, B>? all, A a, B b)
    {
        foreach (var one in Delegate.EnumerateInvocationList(all))
            try { one(a, b); } catch (Exception e) { Log.Exception(e, one.Target); }
    }
}
