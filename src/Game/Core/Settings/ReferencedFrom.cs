namespace Velmora.Core;

/// <summary>Tells authors that something elsewhere counts on this object.</summary>
public sealed class ReferencedFrom : Component;
