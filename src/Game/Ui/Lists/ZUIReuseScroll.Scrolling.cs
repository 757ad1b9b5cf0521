namespace Velmora.Ui;

public sealed partial class ZUIReuseScroll
{
    /// <summary>The scroll position, from 0 at the content's upper or left end to 1.</summary>
    float Part
    {
        get => (Way == Axis.Vertical ? 1 - scrollRect.VerticalPosition : scrollRect.HorizontalPosition).Held(0, 1);
        set
        {
            if (Way == Axis.Vertical) scrollRect.VerticalPosition = 1 - value.Held(0, 1);
            else scrollRect.HorizontalPosition = value.Held(0, 1);
        }
    }

    public void JumpToTop() => JumpTo(Axis.Vertical, 0);
    public void JumpToBottom() => JumpTo(Axis.Vertical, 1);
    public void JumpToLeft() => JumpTo(Axis.Horizontal, 0);
    public void JumpToRight() => JumpTo(Axis.Horizontal, 1);

    void JumpTo(Axis way, float part)
    {
        if (Way == way) Part = part;
    }

    /// <summary>Scrolls until a rectangle is fully visible, or centred.</summary>
    /// <param name="place">The rectangle, seen from the content's upper left corner to the right and down.</param>
    public void ScrollToContentRect(Rect place, bool centerItem)
    {
        int way = (int)Way;
        float view = scrollRect.View.Size[way], hidden = content.Size[way] - view;
        if (hidden <= 0) return;

        // The scroll positions at which the rectangle touches the view's end and its start.
        float atEnd = (place.High[way] - view) / hidden, atStart = place.Low[way] / hidden;
        if (centerItem) Part = (atEnd + atStart) / 2;
        else if (atStart < Part) Part = atStart;
        else if (atEnd > Part) Part = atEnd;
    }

    /// <summary>Brings the line of an item to the middle.</summary>
    public void ScrollToIndex(int iItemIndex_)
    {
        if (Has(iItemIndex_)) ScrollToContentRect(SlotOf(iItemIndex_), centerItem: true);
    }

    public void ScrollToItem(object itemData_) => ScrollToIndex(GetItemIndex(itemData_));
}
