/*
 * Checks that XML attributes are written in the chosen order and read back as the type asked for.
 */
namespace Velmora.Core.Tests;

public class XmlHelperTests
{
    [Fact]
    public void Attributes_are_read_by_type_and_mistakes_are_logged()
    {
        using var world = new World();
        var node = XmlHelper.AddNewNode(XmlHelper.NewDocument(), "unit");
        XmlHelper.AddNewAttribute(node, "speed", "1.5", bAppend: true);
        // Without bAppend the attribute goes in front of those already there.
        XmlHelper.AddNewAttribute(node, "day", "Sunday", bAppend: false);

        Assert.Equal("""<unit day="Sunday" speed="1.5" />""", node.OuterXml);
        Assert.Equal(1.5f, XmlHelper.GetAttrib<float>(node, "speed"));
        Assert.Equal(DayOfWeek.Sunday, XmlHelper.GetAttrib<DayOfWeek>(node, "day"));
        // A fallback makes a missing attribute acceptable, so nothing is logged.
        Assert.Equal(7, XmlHelper.GetAttrib(node, "none", 7));
        Assert.Empty(world.Errors);
        // "Sunday" is no int, and the next attribute is missing with no fallback: both give 0 and
        // log one error each.
        Assert.Equal(0, XmlHelper.GetAttrib<int>(node, "day"));
        Assert.Equal(0, XmlHelper.GetAttrib<int>(node, "none"));
        Assert.Equal(2, world.Errors.Count);
    }
}
