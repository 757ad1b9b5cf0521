namespace Velmora.Core;

/// <summary>What all authored rules of battle have in common: skills, buffs, projectiles, dungeon rules.</summary>
public abstract class RuntimeClonedAsset : DataAsset;
