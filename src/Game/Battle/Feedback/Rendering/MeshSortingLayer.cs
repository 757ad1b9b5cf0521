namespace Velmora.Battle;

/// <summary>Puts the model on its object, or all below it, on a sorting layer and order.</summary>
public sealed class MeshSortingLayer : Component
{
    /// <summary>The model to sort; none = the one on this object.</summary>
    [Authored] public ModelRenderer? meshRenderer;

    /// <summary>The name of the sorting layer; empty = the model keeps its own.</summary>
    [Authored] public string sortingLayerName = "";

    /// <summary>The order within the sorting layer; -1 = the model keeps its own.</summary>
    [Authored] public int sortingOrder = -1;

    /// <summary>Sorts all models on this object and below it, instead of one.</summary>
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
