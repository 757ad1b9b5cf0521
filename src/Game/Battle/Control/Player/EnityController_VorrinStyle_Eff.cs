namespace Velmora.Battle;

/// <summary>Marks the object below the hero that shows while the player steers him.</summary>
public sealed class EnityController_VorrinStyle_Eff : Component;
