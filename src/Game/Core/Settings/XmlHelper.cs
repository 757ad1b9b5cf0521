using System.Globalization;
using System.Xml;

namespace Velmora.Core;

/// <summary>Typed attributes of XML nodes. Numbers are written alike on every device: 1.5.</summary>
public static class XmlHelper
{
    /// <summary>Reads an attribute. A missing or wrong one is logged and gives the type's default.</summary>
    public static T? GetAttrib<T>(XmlNode node, string strAttribute)
    {
        if (Text(node, strAttribute) is { Length: > 0 } text) return Parse(node, strAttribute, text, default(T));
        Debug.LogError($"There is no Attribute Name in XmlNode. {Place<T>(node, strAttribute)}");
        return default;
    }

    /// <summary>Reads an attribute. A missing one gives the default in silence, a wrong one is logged.</summary>
    public static T GetAttrib<T>(XmlNode node, string strAttribute, T valDefault) =>
        Text(node, strAttribute) is { Length: > 0 } text ? Parse(node, strAttribute, text, valDefault) : valDefault;

    static string? Text(XmlNode node, string attribute) => node.Attributes?[attribute]?.Value;

    static T Parse<T>(XmlNode node, string attribute, string text, T otherwise)
    {
        try
        {
            if (typeof(T).IsEnum) return (T)Enum.Parse(typeof(T), text);
            return (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception e)
            when (e is FormatException or OverflowException or InvalidCastException or ArgumentException)
        {
            Debug.LogError($"Occur Exception.. MSG : {e.Message}, {Place<T>(node, attribute)}");
            return otherwise;
        }
    }

    static string Place<T>(XmlNode node, string attribute) =>
        $"NodeName : {node.Name}, AttributeName : {attribute}, Type Name : {typeof(T).Name}";

    public static XmlDocument NewDocument()
    {
        var document = new XmlDocument();
        document.AppendChild(document.CreateXmlDeclaration("1.0", "UTF-8", null));
        return document;
    }

    public static XmlElement AddNewNode(XmlNode node, string name)
    {
        var made = Document(node).CreateElement(name);
        node.AppendChild(made);
        return made;
    }

    /// <param name="bAppend">Adds the attribute after the others. If not, before them.</param>
    public static XmlAttribute AddNewAttribute(XmlNode node, string name, string value, bool bAppend)
    {
        var made = Document(node).CreateAttribute(name);
        made.Value = value;
        return bAppend ? node.Attributes!.Append(made) : node.Attributes!.Prepend(made);
    }

    static XmlDocument Document(XmlNode node) => node as XmlDocument ?? node.OwnerDocument!;
}
