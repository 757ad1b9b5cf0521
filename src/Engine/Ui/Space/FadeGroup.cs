namespace Velmora.Engine;

/// <summary>Fades its object and everything below together, and can let clicks pass through it all.</summary>
public class FadeGroup : UiComponent
{
    /// <summary>The factor of the opacity of all that stands below; 0 = invisible.</summary>
    [field: Authored("alpha")] public float Alpha { get; set; } = 1;

    /// <summary>Widgets in the group catch clicks. If not, these reach what lies behind.</summary>
    [field: Authored("takesHits")] public bool TakesHits { get; set; } = true;

    protected internal override void OnEnabled() => Canvases.Rearranged();
    protected internal override void OnDisabled() => Canvases.Rearranged();
}
