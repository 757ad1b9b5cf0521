namespace Velmora.Engine;

/// <summary>A component that knows how much room its object wants: texts, images, groups.</summary>
public interface ISized
{
    /// <summary>
    /// The room that the object wants along an axis. The width is asked
    /// first; when the height is asked, the object has its width.
    /// </summary>
    float Preferred(Axis axis);
}
