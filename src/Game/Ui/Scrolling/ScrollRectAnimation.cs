namespace Velmora.Ui;

/// <summary>Lets an animation drive the position of the scroll view on the same object.</summary>
public sealed class ScrollRectAnimation : Component
{
    [Authored] public float horizontalNormalizedPosition, verticalNormalizedPosition;

    protected override void OnFrame()
    {
        if (Object.Get<ScrollView>() is not { } scroll) return;
        scroll.HorizontalPosition = horizontalNormalizedPosition;
        scroll.VerticalPosition = verticalNormalizedPosition;
    }
}
