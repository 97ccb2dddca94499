using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads clips: <c>&lt;Clip name="card.in" length="0.3"&gt;</c> with <c>Track</c> (path, field, keys) and <c>Event</c>
/// (at, call).
/// </summary>
internal sealed class ClipFile
{
    public List<(Clip Clip, Fault At)> Clips { get; } = [];

    public static ClipFile Read(XmlFile file)
    {
        var result = new ClipFile();
        foreach (var element in file.Root.Elements())
        {
            try
            {
                result.Clips.Add((ReadClip(element, file), file.FaultAt(element, $"There is a clip '{(string?)element.Attribute("name")}' already")));
            }
            catch (FormatException e)
            {
                file.Report(element, e.Message);
            }
        }
        return result;
    }

    private static Clip ReadClip(XElement element, XmlFile file)
    {
        Expect(element, "Clip", "name", "length", "wrap");
        var tracks = new List<ClipTrack>();
        var events = new List<ClipEvent>();
        foreach (var child in element.Elements())
        {
            try
            {
                if (child.Name.LocalName == "Event")
                    events.Add(ReadEvent(child));
                else
                    tracks.Add(ReadTrack(child));
            }
            catch (FormatException e)
            {
                file.Report(child, e.Message);
            }
        }
        float length = element.Attribute("length") is { } given
            ? Values.Number(given.Value)
            : tracks.Select(track => track.Curve.Length).Concat(events.Select(one => one.At)).DefaultIfEmpty().Max();
        var wrap = (ClipWrap)Values.Read((string?)element.Attribute("wrap") ?? nameof(ClipWrap.Once), typeof(ClipWrap), new(file))!;
        return new(Need(element, "name"), length, wrap, tracks, events);
    }

    private static ClipTrack ReadTrack(XElement element)
    {
        Expect(element, "Track", "path", "field", "keys");
        return new((string?)element.Attribute("path") ?? "", Need(element, "field"), Curve.Parse(Need(element, "keys")));
    }

    private static ClipEvent ReadEvent(XElement element)
    {
        Expect(element, "Event", "at", "call");
        string call = Need(element, "call");
        float at = Values.Number(Need(element, "at"));
        int bracket = call.IndexOf('(');
        if (bracket < 0)
            return new(at, call);
        if (!call.EndsWith(')'))
            throw new FormatException($"'{call}' is no call: write Name, Name(2) or Name('text')");
        return new(at, call[..bracket], Values.Constant(call[(bracket + 1)..^1].Trim()));
    }

    private static string Need(XElement element, string attribute) =>
        (string?)element.Attribute(attribute) ?? throw new FormatException($"{element.Name.LocalName} needs '{attribute}'");

    private static void Expect(XElement element, string name, params string[] attributes)
    {
        if (element.Name.LocalName != name)
            throw new FormatException($"'{element.Name.LocalName}' doesn't belong here: a {name} does");
        foreach (var attribute in element.Attributes())
            if (!attributes.Contains(attribute.Name.LocalName))
                throw new FormatException($"{name} has no '{attribute.Name.LocalName}'{Nearest.HintOrAll(attribute.Name.LocalName, attributes)}");
    }
}
