namespace Velmora.Core;

/// <summary>The base class of authored battle assets: skills, buffs, projectiles, dungeon rules.</summary>
public abstract class RuntimeClonedAsset : DataAsset;
