namespace Velmora.Engine;

/// <summary>A component that knows how much room its object wants: texts, images, groups.</summary>
public interface ISized
{
    /// <summary>Asked for the width first; when it is asked for the height, the object has its width.</summary>
    float Preferred(Axis axis);
}
