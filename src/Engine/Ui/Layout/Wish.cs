namespace Velmora.Engine;

/// <summary>How much room a widget wants along one axis.</summary>
/// <param name="Least">It is never made smaller.</param>
/// <param name="Stretch">Its share of what is left over.</param>
public readonly record struct Wish(float Least, float Preferred, float Stretch);
