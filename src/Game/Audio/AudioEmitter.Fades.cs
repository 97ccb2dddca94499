/*
 * Applies fades on two levels, one for the whole emitter and one per tracker, which multiply in
 * each source's volume. FadeIn and FadeOut set the emitter's fade and apply it at once.
 * UpdateAudioSources, which OnFrame also calls, drops finished clones, advances both levels and
 * stops what has faded out.
 */
using Engine;

namespace Brask;

// Fading.
public sealed partial class AudioEmitter
{
    public void FadeIn(float seconds) => Fade(FadeState.In, seconds);

    /// <summary>Fades out everything it plays. An event that it owns is destroyed afterwards.</summary>
    public bool FadeOut(float seconds)
    {
        Fade(FadeState.Out, seconds);
        return true;
    }

    /// <summary>The next fade-in begins with silence.</summary>
    public void ClearFade() => fade.SetFade(FadeState.None);

    public void UpdateAudioSources(float delta)
    {
        RemoveFinishedClones();
        fade.Update(delta);
        foreach (var tracker in m_AudioSourceTrackers)
        {
            var source = tracker.m_AudioSource;
            Pan(source);
            tracker.Fade.Update(delta);
            if (tracker.m_AudioEvent != null)
                source.Volume = GetVolume(tracker);
            source.Mute = m_IsMuted;
            if (tracker.Fade.IsOut)
            {
                source.Stop();
                // Without this reset IsOut would stay true, and the source would be stopped again
                // on later updates.
                tracker.Fade.SetFade(FadeState.None);
            }
        }
        if (fade.IsOut)
            EndAfterFade();
    }

    private void Fade(FadeState state, float seconds)
    {
        fade.SetFade(state, seconds);
        UpdateAudioSources(Clock.RealDelta);
    }

    private void EndAfterFade()
    {
        foreach (var tracker in m_AudioSourceTrackers)
            tracker.m_AudioSource.Stop();
        fade.SetFade(FadeState.None);
        if (m_AudioEvent.Live() is { isOwnedByEmitter: true } audioEvent)
            audioEvent.Object.Destroy();
    }

    private void RemoveFinishedClones()
    {
        // Runs backwards so that a removal doesn't shift entries still to be visited, and ends
        // before index 0, the emitter's own source, which is kept for reuse.
        for (int i = m_AudioSourceTrackers.Count - 1; i > 0; i--)
        {
            var source = m_AudioSourceTrackers[i].m_AudioSource;
            if (source.IsPlaying)
                continue;
            source.Object.Destroy();
            m_AudioSourceTrackers.RemoveAt(i);
        }
    }
}
