namespace Velmora.DevTools;

/// <summary>Keeps the option objects of import tools together in one template.</summary>
public sealed class ZAssetImportOptionContainer : Component
{
    [Authored] public List<EngineObject> listAssetImportOption = [];
}
