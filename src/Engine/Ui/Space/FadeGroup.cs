namespace Velmora.Engine;

/// <summary>Fades its object and everything below together, and can take it all out of pointer hits.</summary>
public class FadeGroup : UiComponent
{
    /// <summary>Multiplied into the opacity of all that stands below.</summary>
    [field: Authored("alpha")] public float Alpha { get; set; } = 1;

    /// <summary>Off: nothing in it is hit, the pointer reaches what lies behind.</summary>
    [field: Authored("takesHits")] public bool TakesHits { get; set; } = true;

    protected internal override void OnEnabled() => Canvases.Rearranged();
    protected internal override void OnDisabled() => Canvases.Rearranged();
}
