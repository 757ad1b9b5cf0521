namespace Velmora.Battle;

/// <summary>Marks where the hero enters a stage.</summary>
public sealed class StartingPoint : Component;
