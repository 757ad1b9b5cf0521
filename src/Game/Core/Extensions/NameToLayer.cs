namespace Velmora.Core;

/// <summary>The numbers of the layers for which code asks; −1 for one that the content does not name.</summary>
public static class NameToLayer
{
    public static int Ground => Layers.Number("Ground");
    public static int GroundZeroBase => Layers.Number("GroundZeroBase");
    public static int Wall => Layers.Number("Wall");
    public static int Monster => Layers.Number("Monster");
    public static int Player => Layers.Number("Player");
    public static int Shield => Layers.Number("Shield");
    public static int Water => Layers.Number("Water");
    public static int TimeField => Layers.Number("BattleTimeField");
}
