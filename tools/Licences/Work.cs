namespace Velmora.Licences;

/// <summary>Something that others have made.</summary>
/// <param name="licence">A standard licence, as in "MIT"; null when its own text is there, or none is needed.</param>
sealed record Work(string name, string owner, string? licence = null);
