/*
 * Names layout directions and edges; Axis values also index vectors, Horizontal as 0.
 */
namespace Velmora.Engine;

public enum Axis { Horizontal, Vertical }

public enum Edge { Left, Right, Top, Bottom }
