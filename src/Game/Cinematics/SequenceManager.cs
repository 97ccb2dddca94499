using Engine;

namespace Brask.Sarvik;

/// <summary>Plays story sequences as step functions, so that a boot step can wait for them.</summary>
public sealed class SequenceManager : Component
{
    /// <param name="sequenceId">Unused: the book is the only sequence.</param>
    public IEnumerator<Wait> PlaySequence(string sequenceId) => new SceneTimelineSequence().Play();
}
