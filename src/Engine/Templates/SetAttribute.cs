using System.Xml.Linq;

namespace Engine;

/// <summary>One attribute that applies to an element: its own, or one of its style.</summary>
/// <param name="IsStyle">Whether it comes from a style.</param>
internal sealed record SetAttribute(string Name, string Value, XObject At, XmlFile File, bool IsStyle = false)
{
    public void Report(string message) => File.Report(At, message);
}
