namespace Velmora.Battle;

/// <summary>A buff that only tints the unit, plays effects, or carries a mark for conditions to find.</summary>
public sealed class BuffAsset_Fx : BuffAsset;
