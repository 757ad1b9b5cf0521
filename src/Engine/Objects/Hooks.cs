/*
 * Finds by reflection which hooks a component class overrides and caches the flags per type, so
 * that the lookup by name is not repeated for each component.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Velmora.Engine;

/// <summary>The hooks that a component's class overrides. Only those are ever called.</summary>
[Flags]
enum Hooks : byte
{
    None = 0, Physics = 1, Frame = 2, Late = 4, Trigger = 8, Started = 16,
}

static class HookTable
{
    static readonly ConcurrentDictionary<Type, Hooks> table = new();

    /// <summary>
    /// Threads that meet a new type together may both run Find; they get equal flags, and one
    /// result is kept.
    /// </summary>
    public static Hooks Of(Type type) => table.TryGetValue(type, out var hooks) ? hooks : table.GetOrAdd(type, Find);

    /// <summary>
    /// A class that overrides OnFrame and OnLate gets 2 | 4 = 6.
    /// </summary>
    static Hooks Find(Type type) =>
        (Overrides(type, nameof(Component.OnPhysics)) ? Hooks.Physics : 0)
        | (Overrides(type, nameof(Component.OnFrame)) ? Hooks.Frame : 0)
        | (Overrides(type, nameof(Component.OnLate)) ? Hooks.Late : 0)
        | (Overrides(type, nameof(Component.OnTriggerEntered)) ? Hooks.Trigger : 0)
        | (Overrides(type, nameof(Component.OnStarted)) ? Hooks.Started : 0);

    /// <summary>
    /// An override inherited from a class between this one and Component counts too. An overload
    /// with other parameters would make GetMethod throw as ambiguous.
    /// </summary>
    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!
            .DeclaringType != typeof(Component);
}
