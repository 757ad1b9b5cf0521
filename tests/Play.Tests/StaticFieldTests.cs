using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Velmora.DevTools;
using Velmora.Launcher;
using Velmora.Server;

namespace Velmora.Play.Tests;

/// <summary>A plain static field keeps its value when a run ends, and the next run begins with it.</summary>
public class StaticFieldTests
{
    /// <summary>The fields that belong to the whole process.</summary>
    static readonly string[] lasting =
    [
        "Reusable.Forgetting",          // each pool listens once
        "OpenTagManager.onChange",      // tables of several threads listen; it empties itself
        "BattleWarmUp.isCompiled",
        "ZLogHandler.handlerInfo", "ZLogHandler.handlerWarn", "ZLogHandler.handlerError",
        "ZLogHandler.handlerException",
    ];

    static IEnumerable<Type> Types =>
        new[] { typeof(MonoSingleton<>), typeof(LocalServer), typeof(Start), typeof(DevStart) }
            .SelectMany(one => one.Assembly.GetTypes());

    [Fact]
    public void Static_fields_are_read_only_or_PerRun() =>
        Assert.Equal([], Types.SelectMany(PlainFields).Except(lasting));

    /// <summary>
    /// A reference to an object of a scene may stay, since a destroyed one counts as none; see <c>OrNone</c>.
    /// </summary>
    static IEnumerable<string> PlainFields(Type type) =>
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where !field.IsInitOnly && !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute))
        where !typeof(Component).IsAssignableFrom(field.FieldType) && field.FieldType != typeof(SceneObject)
        where !type.IsDefined(typeof(CompilerGeneratedAttribute))
        select $"{type.Name}.{field.Name}";

    [Fact]
    public void No_static_list_holds_objects_of_a_fight_that_was_left()
    {
        using (var player = new Runner())
        {
            player.OpenAll();
            player.Begin();
            player.Until(() => Entity.HasActiveMonsters() && FXHandler.activeFX.Count > 0);
        }
        Assert.Equal([], Types.SelectMany(FilledLists));
    }

    static IEnumerable<string> FilledLists(Type type) =>
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where typeof(IEnumerable).IsAssignableFrom(field.FieldType)
        where field.FieldType.GenericTypeArguments.Any(typeof(Component).IsAssignableFrom)
        where ((IEnumerable)field.GetValue(null)!).GetEnumerator().MoveNext()
        select $"{type.Name}.{field.Name}";
}
