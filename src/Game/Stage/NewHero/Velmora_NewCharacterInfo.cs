using Velmora.Data;

namespace Velmora.Stage;

/// <summary>How one hero is presented.</summary>
[ContentKind]
public sealed class Velmora_NewCharacterInfo
{
    [Authored] public EHeroType eHeroType;

    /// <summary>
    /// The template of the hero: a unit with its model. Its directing skill must lead to the state "Directing_End".
    /// </summary>
    [Authored] public SceneObject templateHero = null!;

    /// <summary>The place where the hero begins, and which way he faces.</summary>
    [Authored] public Placement startTransform = null!;

    [Authored] public Camera playerCam = null!;
}
