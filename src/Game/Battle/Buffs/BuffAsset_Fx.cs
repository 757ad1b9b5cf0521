namespace Velmora.Battle;

/// <summary>Only a tint, effects or a mark.</summary>
public sealed class BuffAsset_Fx : BuffAsset;
