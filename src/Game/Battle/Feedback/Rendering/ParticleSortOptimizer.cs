namespace Velmora.Battle;

/// <summary>
/// Gives an effect a band of sorting orders of its own, one order for each run of a material,
/// so that all its copies are drawn together. All sorting layers share one counter.
/// </summary>
public sealed class ParticleSortOptimizer : Component
{
    static readonly PerRun<Dictionary<string, int>> allocated = new(() => []);
    static readonly PerRun<int> nextFreeOrder = new();

    /// <summary>Effects with the same key share one band of sorting orders.</summary>
    [Authored] public string guid = "";

    protected override void OnStarted() => Optimize(Object, guid);

    public static void Optimize(SceneObject root, string guid)
    {
        var renderers = root.GetAllBelow<Renderer>(inactiveToo: true).OrderBy(one => one.sortingOrder).ToList();
        if (renderers.Count == 0) return;

        bool isNew = allocated.Value.TryAdd(guid, nextFreeOrder.Value);
        int order = allocated.Value[guid];
        var material = renderers[0].material;
        foreach (var renderer in renderers)
        {
            if (renderer.material != material)
            {
                order++;
                material = renderer.material;
            }
            renderer.sortingOrder = order;
            renderer.castsShadow = renderer.receivesShadow = false;

            // Objects with a collider keep their layer, which decides whom they meet: a shield inside the effect, for
            // instance.
            if (!renderer.Object.Get<Collider>()) renderer.Object.Layer = Layers.Number("BattleCollider");
        }
        if (isNew) nextFreeOrder.Value = order + 1;
    }
}
