/*
 * Hands the sound assigned to each animation handler to the shared AudioManager as a UI sound; an
 * unassigned sound or an absent manager makes the call silent.
 */
using Engine;

namespace Brask;

/// <summary>The sounds of a reward chest, played by its animations.</summary>
public sealed class ChestAudioController : Component
{
    public AudioEvent? introEvent;
    public AudioEvent? idleEvent;
    public AudioEvent? openEvent;

    [Handler] public void PlayIntroAudio() => Play(introEvent);

    [Handler] public void PlayIdleAudio() => Play(idleEvent);

    [Handler] public void PlayOpenAudio() => Play(openEvent);

    private static void Play(AudioEvent? audioEvent)
    {
        if (audioEvent != null)
            AudioManager.Instance?.PlayUI(audioEvent);
    }
}
