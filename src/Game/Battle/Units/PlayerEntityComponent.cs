namespace Velmora.Battle;

/// <summary>A component that only the player's own hero carries. Clones of him lose these.</summary>
public abstract class PlayerEntityComponent : Component;

/// <summary>Steers its unit by the player's input. A unit that carries one counts as controlled.</summary>
public abstract class EnityController_InputBase : PlayerEntityComponent;
