/*
 * Turns an XML file of clips into Clip objects and carries on past mistakes. Read walks the root's
 * children, ReadClip builds a clip from each, and ReadTrack and ReadEvent parse what is inside it.
 * A FormatException is reported at the nearest element whose loop catches it, so a bad track or
 * event costs only itself and a bad clip attribute only that clip.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads clips: <c>&lt;Clip name="card.in" length="0.3"&gt;</c> with <c>Track</c> (path, field, keys) and <c>Event</c>
/// (at, call).
/// </summary>
internal sealed class ClipFile
{
    public List<(Clip Clip, ContentError At)> Clips { get; } = [];

    public static ClipFile Read(XmlFile file)
    {
        var result = new ClipFile();
        foreach (var element in file.Root.Elements())
        {
            try
            {
                // The error is prepared here, where the element's position is known. ClipLibrary
                // reports it only if the name is already taken.
                result.Clips.Add((ReadClip(element, file), file.ErrorAt(element, $"There is a clip '{(string?)element.Attribute("name")}' already")));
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
        element.Expect("Clip", "name", "length", "wrap");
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
        // Without a length, the clip lasts as long as its longest curve or latest event: a curve
        // of 0.3 and an event at 0.5 give 0.5. Children that failed to parse don't count, and if
        // none is left DefaultIfEmpty gives 0 where Max would throw.
        float length = element.Attribute("length") is { } given
            ? Values.Number(given.Value)
            : tracks.Select(track => track.Curve.Length).Concat(events.Select(clipEvent => clipEvent.At)).DefaultIfEmpty().Max();
        var wrap = (ClipWrap)Values.Read(element.Text("wrap") ?? nameof(ClipWrap.Once), typeof(ClipWrap), new(file))!;
        return new(element.Require("name"), length, wrap, tracks, events);
    }

    private static ClipTrack ReadTrack(XElement element)
    {
        element.Expect("Track", "path", "field", "keys");
        return new(element.Text("path") ?? "", element.Require("field"), Curve.Parse(element.Require("keys")));
    }

    private static ClipEvent ReadEvent(XElement element)
    {
        element.Expect("Event", "at", "call");
        return ReadCall(Values.Number(element.Require("at")), element.Require("call"));
    }

    /// <summary>Parses a handler call with its optional constant.</summary>
    public static ClipEvent ReadCall(float at, string call)
    {
        int bracket = call.IndexOf('(');
        if (bracket < 0)
            return new(at, call);
        if (!call.EndsWith(')'))
            throw new FormatException($"'{call}' is not a valid call: write Name, Name(2) or Name('text')");
        // In "Name(2)" the bracket is at index 4, which leaves "Name" before it and "2" between it
        // and the final bracket.
        return new(at, call[..bracket], Values.Constant(call[(bracket + 1)..^1].Trim()));
    }
}
