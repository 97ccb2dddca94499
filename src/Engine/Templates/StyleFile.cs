/*
 * Collects the styles and colours of one XML file without resolving them against each other or
 * against other files. Read passes a named Color or Style to AddColor or AddStyle, reports
 * anything else, and goes on to the next element after an error. Duplicates stay in the lists,
 * because Styles.Read finds them when it merges the files.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>Styles and named colours as one file gives them.</summary>
internal sealed class StyleFile
{
    public List<Style> Styles { get; } = [];

    public List<(string Name, Color Color, ContentError At)> Colors { get; } = [];

    public static StyleFile Read(XmlFile file)
    {
        var result = new StyleFile();
        foreach (var element in file.Root.Elements())
        {
            if ((string?)element.Attribute("name") is not { } name)
                file.Report(element, $"{element.Name.LocalName} needs a name");
            else if (element.Name.LocalName == "Color")
                result.AddColor(name, element, file);
            else if (element.Name.LocalName == "Style")
                result.AddStyle(name, element, file);
            else
                file.Report(element, $"'{element.Name.LocalName}' is neither Style nor Color");
        }
        return result;
    }

    /// <summary>
    /// The ErrorAt stored with a colour is not an error yet: Styles.Read reports it only if the
    /// name is already taken.
    /// </summary>
    private void AddColor(string name, XElement element, XmlFile file)
    {
        if (!Color.TryParse((string?)element.Attribute("value") ?? "", out var color))
            file.Report(element, "A colour's value is #RRGGBB or #RRGGBBAA");
        else
            Colors.Add((name, color, file.ErrorAt(element, $"There is a colour '{name}' already")));
    }

    /// <summary>
    /// Attributes other than name and base are kept as text in document order and checked only when
    /// applied. A null base ends the chain that Styles.Get follows.
    /// </summary>
    private void AddStyle(string name, XElement element, XmlFile file) =>
        Styles.Add(new(
            name,
            (string?)element.Attribute("base"),
            [.. element.Attributes()
                .Where(attribute => attribute.Name.LocalName is not ("name" or "base"))
                .Select(attribute => new SetAttribute(attribute.Name.LocalName, attribute.Value, attribute, file, IsStyle: true))],
            file.ErrorAt(element, $"There is a style '{name}' already")));
}
