using System.Collections;

namespace Velmora.Engine;

/// <summary>Follows authored fields through records, assets and templates. It visits each of them once.</summary>
public sealed class ContentWalk
{
    readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);

    public void Clear() => seen.Clear();

    /// <summary>
    /// The templates, assets and records to which something leads. What an earlier call has found is left out.
    /// </summary>
    /// <param name="start">An object, component, asset or record.</param>
    public List<object> FindNew(object? start)
    {
        List<object> found = [];
        Visit(start, found, []);
        return found;
    }

    /// <param name="passing">Things that may be short-lived, and so are remembered only for this call.</param>
    void Visit(object? value, List<object> found, HashSet<object> passing)
    {
        switch (value)
        {
            case null or string or ValueType or EngineObject { IsDestroyed: true }: return;
            case Component component: Visit(component.Object, found, passing); return;
            case SceneObject one: VisitTree(one, found, passing); return;
            case IList list:
                foreach (object? item in list) Visit(item, found, passing);
                return;
        }
        if (!(value is DataAsset ? seen : passing).Add(value)) return;
        found.Add(value);
        VisitFields(value, found, passing);
    }

    void VisitTree(SceneObject top, List<object> found, HashSet<object> passing)
    {
        bool isTemplate = top.Scene is null;
        if (!(isTemplate ? seen : passing).Add(top)) return;
        if (isTemplate && top.Parent is null) found.Add(top);
        foreach (var component in top.GetAllBelow<Component>(inactiveToo: true))
            VisitFields(component, found, passing);
    }

    void VisitFields(object owner, List<object> found, HashSet<object> passing)
    {
        foreach (var field in Kind.Of(owner).Fields)
            if (!field.Type.IsValueType) Visit(field.Get(owner), found, passing);
    }
}
