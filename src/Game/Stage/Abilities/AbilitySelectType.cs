namespace Velmora.Stage;

/// <summary>Why the hero is offered abilities.</summary>
public enum AbilitySelectType { eLevelUp, eAngel, eDevil, eNextCharSpawn }
