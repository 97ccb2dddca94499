using System.Xml.Linq;

namespace Engine;

/// <summary>One attribute that applies to an element: its own, or one of its style.</summary>
internal sealed record SetAttribute(string Name, string Value, XObject At, XmlFile File)
{
    public void Report(string message) => File.Report(At, message);
}
