using Engine;

namespace Brask.Pellam.Timeline;

/// <summary>A placeholder that a track is bound to, which puts an object of the running game in its place.</summary>
public interface ITimelineBindingFixable
{
    void Fixup(Director director, SequenceTrack track);

    /// <summary>Undoes or settles the fix-up after the cinematic.</summary>
    void RevertFixup(Director director, SequenceTrack track, bool replay);

    /// <summary>Releases what the fix-up borrowed.</summary>
    void Clear(Director director, SequenceTrack track);
}
