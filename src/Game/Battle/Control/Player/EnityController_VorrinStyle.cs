namespace Velmora.Battle;

/// <summary>The player's hand on the hero.</summary>
public sealed class EnityController_VorrinStyle : EnityController_InputBase;
