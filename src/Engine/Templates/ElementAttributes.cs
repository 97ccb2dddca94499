using System.Xml.Linq;

namespace Engine;

/// <summary>Reads and validates the attributes of elements in special-purpose XML files.</summary>
internal static class ElementAttributes
{
    public static string? Text(this XElement element, string attribute) => (string?)element.Attribute(attribute);

    /// <exception cref="FormatException">The element doesn't say it.</exception>
    public static string Require(this XElement element, string attribute) =>
        element.Text(attribute) ?? throw new FormatException($"{element.Name.LocalName} needs '{attribute}'");

    /// <exception cref="FormatException">It is another element, or has an attribute that isn't among these.</exception>
    public static void Expect(this XElement element, string name, params string[] attributes)
    {
        if (element.Name.LocalName != name)
            throw new FormatException($"'{element.Name.LocalName}' doesn't belong here: a {name} does");
        foreach (var attribute in element.Attributes())
            if (!attributes.Contains(attribute.Name.LocalName))
                throw new FormatException($"{name} has no '{attribute.Name.LocalName}'{Suggestions.HintOrAll(attribute.Name.LocalName, attributes)}");
    }
}
