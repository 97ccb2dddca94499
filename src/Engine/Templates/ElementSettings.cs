using System.Xml.Linq;

namespace Engine;

/// <summary>Collects an element's attributes: the style named after it, then its explicit style, then its own attributes.</summary>
internal static class ElementSettings
{
    public static IEnumerable<SetAttribute> Of(XElement element, XmlFile file)
    {
        var all = new OrderedDictionary<string, SetAttribute>();
        // A shared element is styled in its own file.
        if (GameClasses.FindEngineComponent(element.Name.LocalName) is not null && Styles.Has(element.Name.LocalName))
            AddStyle(element.Name.LocalName, element, file, all);
        if ((string?)element.Attribute("style") is { Length: > 0 } style)
            AddStyle(style, element.Attribute("style")!, file, all);
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != Subject(element))
                all[attribute.Name.LocalName] = new(attribute.Name.LocalName, attribute.Value, attribute, file);
        return all.Values;
    }

    /// <summary>The attribute that identifies the template or node, rather than setting a value.</summary>
    private static string? Subject(XElement element) => element.Name.LocalName switch
    {
        "Use" => "template",
        "Set" => "node",
        _ => null,
    };

    private static void AddStyle(string style, XObject at, XmlFile file, OrderedDictionary<string, SetAttribute> all)
    {
        try
        {
            foreach (var setting in Styles.Get(style))
                all[setting.Name] = setting;
        }
        catch (FormatException e)
        {
            file.Report(at, e.Message);
        }
    }
}
