/*
 * Turns an XML file into a Sequence, going down from Read through ReadTrack to ReadClip. Element
 * names pick the classes through GameClasses, and RecordReader creates the objects and fills their
 * members. A FormatException is reported and drops only the innermost track or clip being read, so
 * the others still load.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads <c>&lt;Sequence&gt;</c>: one element per track and, inside it, one per clip, named after their classes. Attributes
/// other than the built-in ones set fields of those classes.
/// </summary>
internal static class SequenceReader
{
    /// <summary>
    /// Fill skips these names because ReadTrack sets them itself; a new built-in attribute must be
    /// listed too, or it would also go to RecordReader.
    /// </summary>
    private static readonly string[] trackAttributes = ["name", "muted"];
    private static readonly string[] clipAttributes = ["at", "for", "in", "out", "name"];

    public static Sequence Read(XmlFile file)
    {
        file.Root.Expect("Sequence", "duration");
        // Without the attribute this is 0, which makes the sequence last until its final clip
        // ends.
        var sequence = new Sequence { Duration = Number(file.Root, "duration", 0) };
        foreach (var element in file.Root.Elements())
        {
            try
            {
                sequence.Tracks.Add(ReadTrack(element, file));
            }
            catch (FormatException e)
            {
                file.Report(element, e.Message);
            }
        }
        return sequence;
    }

    private static SequenceTrack ReadTrack(XElement element, XmlFile file)
    {
        var track = (SequenceTrack)RecordReader.Make(GameClasses.Get(element.Name.LocalName, typeof(SequenceTrack)));
        track.Name = element.Text("name") ?? "";
        track.Muted = element.Text("muted") is { } muted && Values.Bool(muted);
        // A FormatException here leaves before any clip is read, so the whole track is dropped.
        Fill(track, element, trackAttributes, file);
        foreach (var child in element.Elements())
        {
            try
            {
                track.Clips.Add(ReadClip(child, file));
            }
            catch (FormatException e)
            {
                file.Report(child, e.Message);
            }
        }
        return track;
    }

    private static SequenceClip ReadClip(XElement element, XmlFile file)
    {
        var content = (ClipContent)RecordReader.Make(GameClasses.Get(element.Name.LocalName, typeof(ClipContent)));
        Fill(content, element, clipAttributes, file);
        // Child elements set members of the content; they don't make further clips.
        foreach (var child in element.Elements())
            RecordReader.FillMember(content, child, new(file));
        // The start and duration are required, while the fades default to 0 seconds, which means
        // none.
        return new(content)
        {
            Name = element.Text("name") ?? "",
            Start = Values.Number(element.Require("at")),
            Duration = Values.Number(element.Require("for")),
            EaseIn = Number(element, "in", 0),
            EaseOut = Number(element, "out", 0),
        };
    }

    private static void Fill(object owner, XElement element, string[] reserved, XmlFile file)
    {
        foreach (var attribute in element.Attributes())
            if (!reserved.Contains(attribute.Name.LocalName))
                RecordReader.FillAttribute(owner, attribute, new(file));
    }

    private static float Number(XElement element, string attribute, float fallback) =>
        element.Text(attribute) is { } text ? Values.Number(text) : fallback;
}
