namespace Velmora.Engine;

/// <summary>How much room a widget wants along one axis.</summary>
/// <param name="Least">The size below which the widget is never made.</param>
/// <param name="Stretch">The widget's share of the room that is left over.</param>
public readonly record struct Wish(float Least, float Preferred, float Stretch);
