namespace Velmora.Engine;

/// <summary>A layout group that lines its children up, one after the other.</summary>
public abstract class LineGroup : LayoutGroup
{
    /// <summary>Canvas units between two children.</summary>
    [field: Authored("spacing")] public float Spacing { get; set => Change(ref field, value); }

    /// <summary>The group gives all children their preferred width. If not, only those that stretch.</summary>
    [field: Authored("setsWidth")] public bool SetsWidth { get; set => Change(ref field, value); }

    /// <summary>The group gives all children their preferred height. If not, only those that stretch.</summary>
    [field: Authored("setsHeight")] public bool SetsHeight { get; set => Change(ref field, value); }

    /// <summary>All children share the width that is left over, not only those that ask for it.</summary>
    [field: Authored("stretchesWidth")] public bool StretchesWidth { get; set => Change(ref field, value); }

    /// <summary>All children share the height that is left over, not only those that ask for it.</summary>
    [field: Authored("stretchesHeight")] public bool StretchesHeight { get; set => Change(ref field, value); }

    /// <summary>The axis along which the children are lined up.</summary>
    protected abstract Axis Line { get; }

    bool Sets(Axis axis) => axis == Axis.Horizontal ? SetsWidth : SetsHeight;
    bool Stretches(Axis axis) => axis == Axis.Horizontal ? StretchesWidth : StretchesHeight;

    /// <summary>Whether the group sets the member's size. It always does for one that stretches.</summary>
    bool Gives(RectPlacement member, Axis axis) => Sets(axis) || member.Wish(axis).Stretch > 0;

    /// <summary>What a member asks for: its wish when the group gives its size, else the size that it has.</summary>
    Wish Asked(RectPlacement member, Axis axis)
    {
        var wish = member.Wish(axis);
        if (!Gives(member, axis))
        {
            float own = member.Fitter is { } fitter && fitter.Fits(axis) ? wish.Preferred : member.Size[(int)axis];
            wish = new(own, own, 0);
        }
        return Stretches(axis) ? wish with { Stretch = Math.Max(1, wish.Stretch) } : wish;
    }

    protected override float Content(Axis axis)
    {
        float sum = 0, largest = 0;
        foreach (var member in Members)
        {
            float wanted = Asked(member, axis).Preferred;
            sum += wanted;
            largest = Math.Max(largest, wanted);
        }
        return axis == Line ? sum + Spacing * Math.Max(0, Members.Count - 1) : largest;
    }

    protected internal override void Arrange(Axis axis)
    {
        if (axis == Line) ArrangeAlong(axis);
        else ArrangeAcross(axis);
    }

    void ArrangeAcross(Axis axis)
    {
        float room = Placement.Size[(int)axis] - PaddingAlong(axis);
        foreach (var member in Members)
        {
            var asked = Asked(member, axis);
            float most = Math.Max(asked.Least, asked.Preferred);
            float slot = asked.Stretch > 0 ? room : Math.Clamp(room, asked.Least, most);
            float size = Gives(member, axis) ? slot : asked.Preferred;
            Put(member, axis, Start(axis, size), size);
        }
    }

    void ArrangeAlong(Axis axis)
    {
        float least = 0, preferred = 0, stretch = 0;
        foreach (var member in Members)
        {
            var asked = Asked(member, axis);
            least += asked.Least;
            preferred += asked.Preferred;
            stretch += asked.Stretch;
        }
        float gaps = Spacing * Math.Max(0, Members.Count - 1);
        float room = Placement.Size[(int)axis] - PaddingAlong(axis) - gaps;

        // If there is too little room, all shrink in proportion, down
        // to their minimum. Spare room goes to those that stretch.
        float wished = preferred > least ? Math.Clamp((room - least) / (preferred - least), 0, 1) : 1;
        float share = stretch > 0 ? Math.Max(0, room - preferred) / stretch : 0;
        float at = Start(axis, gaps + (share > 0 ? room : least + (preferred - least) * wished));
        foreach (var member in Members)
        {
            var asked = Asked(member, axis);
            float slot = asked.Least + (asked.Preferred - asked.Least) * wished + asked.Stretch * share;
            float size = Gives(member, axis) ? slot : asked.Preferred;
            Put(member, axis, at + (slot - size) * Alignment.Before(axis), size);
            at += slot + Spacing;
        }
    }
}

/// <summary>Lines its children up from left to right.</summary>
public class HorizontalGroup : LineGroup
{
    protected override Axis Line => Axis.Horizontal;
}

/// <summary>Lines its children up from top to bottom.</summary>
public class VerticalGroup : LineGroup
{
    protected override Axis Line => Axis.Vertical;
}
