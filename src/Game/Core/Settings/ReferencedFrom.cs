namespace Velmora.Core;

/// <summary>Marks, for authors, an object that is referenced from elsewhere.</summary>
public sealed class ReferencedFrom : Component;
