using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Timeline;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>A placeholder for a move or effect track. The track's clips play on whoever plays <see cref="nisCharacter"/>.</summary>
public sealed class NISCharacterMoveExecutor : Component, ITimelineBindingFixable
{
    public NISCharacter? nisCharacter;

    private SequenceTrack? track;

    public void Fixup(Director director, SequenceTrack track)
    {
        this.track = track;
        SetupClips(nisCharacter?.characterInstance);
        // The character's track may come later.
        nisCharacter?.OnFixup = nisCharacter.OnFixup - SetupClips + SetupClips;
    }

    public void RevertFixup(Director director, SequenceTrack track, bool replay)
    {
        nisCharacter?.OnFixup -= SetupClips;
        SetupClips(null);
    }

    public void Clear(Director director, SequenceTrack track)
    {
    }

    private void SetupClips(SceneObject? target)
    {
        foreach (var clip in track?.Clips ?? [])
            ExecutorClipBehaviour.FindTemplate(clip)?.customTarget = target;
    }
}
