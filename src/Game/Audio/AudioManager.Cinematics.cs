/*
 * Mutes the music category when a combat cinematic starts whose sequence contains a SoundTrack,
 * and unmutes it when one ends.
 */
using Brask.Events;
using Engine;

namespace Brask;

// The music is silent for cinematics that bring their own.
public sealed partial class AudioManager
{
    private void ListenToCinematics()
    {
        this.Listen(GameEventsConstants.ON_COMBAT_NIS_STARTED, OnCinematicStarted);
        this.Listen(GameEventsConstants.ON_COMBAT_NIS_ENDED, OnCinematicEnded);
    }

    private void OnCinematicStarted(object? cinematic)
    {
        if ((cinematic as Component)?.Get<Director>()?.Sequence is { } sequence && sequence.Tracks.Exists(track => track is SoundTrack))
            ToggleMute(true, AudioType.MUSIC);
    }

    /// <summary>
    /// Needs no record of whether the start muted anything, since it unmutes in either case.
    /// </summary>
    private void OnCinematicEnded() => ToggleMute(false, AudioType.MUSIC);
}
