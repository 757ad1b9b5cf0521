namespace Velmora.DevTools;

/// <summary>The menu of scenes.</summary>
public sealed class LoadExamples : Component
{
    [Bindable] public void LoadExample(string level) => Scenes.Load(level);
}
