namespace Velmora.Engine;

/// <summary>Arranges its active children in their order. While disabled it leaves them where they are.</summary>
public abstract class LayoutGroup : UiComponent, ISized
{
    readonly List<RectPlacement> members = [];

    /// <summary>Canvas units between the group's edges and its children.</summary>
    [field: Authored("padding")] public Margins Padding { get; set => Change(ref field, value); }

    /// <summary>Where the children stand when the group has more room than they need.</summary>
    [field: Authored("alignment")] public Alignment Alignment { get; set => Change(ref field, value); }

    /// <summary>The size at which all children have the room that they want, as last computed.</summary>
    public float Preferred(Axis axis) => Content(axis) + PaddingAlong(axis);

    /// <summary>The active children, without those that a <see cref="LayoutElement"/> takes out.</summary>
    protected List<RectPlacement> Members => members;

    /// <summary>The members' preferred size together, from their <see cref="RectPlacement.Wish"/>.</summary>
    protected abstract float Content(Axis axis);

    /// <summary>Gives the members their places along one axis, with <see cref="Put"/>.</summary>
    protected internal abstract void Arrange(Axis axis);

    protected internal override void OnEnabled()
    {
        Placement.Group = this;
        Layouts.Mark(Placement);
    }

    protected internal override void OnDisabled() => Placement.Group = null;

    internal void FindMembers()
    {
        members.Clear();
        foreach (var child in Object)
        {
            bool isIgnored = child.Get<LayoutElement>() is { Ignored: true, Enabled: true };
            if (child.Active && !isIgnored && child.Placement is RectPlacement rect) members.Add(rect);
        }
    }

    protected float PaddingAlong(Axis axis) =>
        axis == Axis.Horizontal ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom;

    /// <summary>Where the first member begins, from the left or top, when all together take that much room.</summary>
    protected float Start(Axis axis, float taken)
    {
        float spare = Placement.Size[(int)axis] - PaddingAlong(axis) - taken;
        return (axis == Axis.Horizontal ? Padding.Left : Padding.Top) + spare * Alignment.Before(axis);
    }

    /// <summary>Places a member, from the left or from the top.</summary>
    protected static void Put(RectPlacement member, Axis axis, float at, float size) =>
        member.PlaceAtEdge(axis == Axis.Horizontal ? Edge.Left : Edge.Top, at, size);

    protected void Change<T>(ref T field, T value)
    {
        if (Replace(ref field, value) && IsOn) Layouts.Mark(Placement);
    }
}
