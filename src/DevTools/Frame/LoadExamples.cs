namespace Velmora.DevTools;

/// <summary>The menu from which developers open a scene.</summary>
public sealed class LoadExamples : Component
{
    [Bindable] public void LoadExample(string level) => Scenes.Load(level);
}
