using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Presents a hero who has just joined.</summary>
public sealed class Velmora_NewCharacter : Component
{
    /// <summary>Whom to present; set before the scene is loaded.</summary>
    public static EHeroType heroType { get; set; }
}
