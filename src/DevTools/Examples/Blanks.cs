namespace Velmora.DevTools;

/// <summary>A collection of templates to build windows from.</summary>
public sealed class TemplatePalette : DataAsset
{
    [Authored] public List<SceneObject> templates = [];

    /// <summary>The folder that was used last.</summary>
    [Authored] public string prevFolder = "";
}

// Components without behaviour, to begin an experiment from.

public sealed class TemplateUISamPle : Component;

public sealed class GuideGridSample : Component;

public sealed class Ball : Component;
