namespace Velmora.Battle;

/// <summary>Puts the model on its object, or all below it, on a sorting layer and order.</summary>
public sealed class MeshSortingLayer : Component
{
    /// <summary>None = the one on its object.</summary>
    [Authored] public ModelRenderer? meshRenderer;

    /// <summary>Empty = unchanged.</summary>
    [Authored] public string sortingLayerName = "";

    /// <summary>-1 = unchanged.</summary>
    [Authored] public int sortingOrder = -1;

    /// <summary>It sets every model at and below its object.</summary>
    [Authored] public bool children;

    protected override void OnEnabled()
    {
        if (children) Object.GetAllBelow<ModelRenderer>().ForEach(Apply);
        else if ((meshRenderer ?? Object.Get<ModelRenderer>()) is { } own) Apply(own);
    }

    void Apply(ModelRenderer renderer)
    {
        if (sortingLayerName != "") renderer.sortingLayer = sortingLayerName;
        if (sortingOrder != -1) renderer.sortingOrder = sortingOrder;
    }
}
