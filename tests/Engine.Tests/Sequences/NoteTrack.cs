/*
 * Turns the playing of a track into lines of text. The track makes a mixer, notes write a plus
 * when they start and a minus when they stop, and the mixer adds a line per frame to the same
 * static list, so their order can be checked.
 */
using System.Globalization;

namespace Engine.Tests.Sequences;

/// <summary>A kind of track as a game would derive it: writes down what happens to it.</summary>
public sealed class NoteTrack : SequenceTrack
{
    protected internal override TrackMixer MakeMixer(SceneObject owner) => new NoteMixer();
}

public sealed class Note : ClipBehaviour
{
    public string Text = "";

    protected internal override void OnStart() => NoteMixer.Notes.Add("+" + Text);

    protected internal override void OnStop() => NoteMixer.Notes.Add("-" + Text);
}

public sealed class NoteMixer : TrackMixer
{
    public static List<string> Notes { get; } = [];

    /// <summary>
    /// Gives the bound object's name and each weighted note, as in "actor first:0.5 second:0.5".
    /// The track must be bound to a SceneObject.
    /// </summary>
    protected internal override void OnFrame(object? bound)
    {
        var heard = Inputs.Where(input => input.Weight > 0)
            .Select(input => string.Create(CultureInfo.InvariantCulture, $" {((Note)input).Text}:{input.Weight:0.##}"));
        Notes.Add(((SceneObject)bound!).Name + string.Concat(heard));
    }
}
