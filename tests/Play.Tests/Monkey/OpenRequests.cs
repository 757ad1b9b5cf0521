using System.Reflection;

namespace Velmora.Play.Tests;

/// <summary>A window whose request never ends ignores its buttons, though they may look enabled.</summary>
static class OpenRequests
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The paths of all parts of the interface that wait for an answer.</summary>
    public static IEnumerable<string> OfWindows() =>
        from part in Scenes.FindAll<UiComponent>()
        from field in FieldsOf(part.GetType())
        where field.GetValue(part) is WindowRequest { IsOpen: true } or Purchase { IsOpen: true }
        select part.Object.Path;

    static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type?.Assembly == typeof(Purchase).Assembly ? type.GetFields(Own).Concat(FieldsOf(type.BaseType)) : [];
}
