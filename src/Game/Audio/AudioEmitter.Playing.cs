/*
 * Starts and stops events on the emitter's sources. SelectAndPlayAudioClip gets a source from
 * FindTracker, where m_PlayMode decides between interrupting the emitter's own source and adding a
 * clone that overlaps what is playing. Prime has the event configure that source, and the tracker
 * keeps the drawn volume and pitch, from which GetVolume recomputes the level as fades and
 * categories change.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

// Starting playback of an event.
public sealed partial class AudioEmitter
{
    public bool Play(AudioEvent audioEvent, AudioCategory? overrideCategory = null)
    {
        m_AudioEvent = audioEvent;
        return Play(overrideCategory);
    }

    public bool Play(AudioCategory? overrideCategory = null) => SelectAndPlayAudioClip(overrideCategory);

    /// <param name="overrideCategory">Overrides the event's category for this playback.</param>
    public bool SelectAndPlayAudioClip(AudioCategory? overrideCategory = null)
    {
        if (m_AudioEvent.Live() is not { } audioEvent || !audioEvent.GetHasAudioClips())
            return false;
        if (FindTracker(audioEvent) is not { } tracker)
            return false;
        // The event's chance to not play skipped this playback.
        if (tracker.m_AudioSource.Clip == null)
            return true;

        (tracker.m_AudioEvent, tracker.m_AudioOverrideCategory) = (audioEvent, overrideCategory);
        tracker.Fade.SetFade(audioEvent.m_FadeInTime > 0 ? FadeState.In : FadeState.None, audioEvent.m_FadeInTime);
        var source = tracker.m_AudioSource;
        source.Volume = GetVolume(tracker);
        source.Pitch = m_PitchScalar * tracker.m_NativePitchScalar;
        source.Mute = m_IsMuted;
        source.Group = (overrideCategory ?? audioEvent.m_AudioCategory)?.MixerGroup;
        source.Delay = audioEvent.m_Delay;
        // A pooled emitter may still be panned from its last use.
        source.Pan = 0;
        Pan(source);
        source.Play();
        return true;
    }

    /// <param name="AllowNativeFadeOut">Lets sounds with a fade-out time fade instead of stopping.</param>
    public bool Stop(bool OnlyLoops = false, bool AllowNativeFadeOut = true)
    {
        foreach (var tracker in m_AudioSourceTrackers)
        {
            if (OnlyLoops && !tracker.m_AudioSource.Loop)
                continue;
            // A fading source plays on until UpdateAudioSources finds its fade complete and stops
            // it; the others stop here.
            if (AllowNativeFadeOut && tracker.m_AudioEvent is { m_FadeOutTime: > 0 } audioEvent)
                tracker.Fade.SetFade(FadeState.Out, audioEvent.m_FadeOutTime);
            else
                tracker.m_AudioSource.Stop();
        }
        return true;
    }

    /// <returns>
    /// The tracker of a primed source, whose clip is null if the playback was skipped by chance; null if the event can't
    /// play.
    /// </returns>
    private AudioSourceTracker? FindTracker(AudioEvent audioEvent)
    {
        switch (m_PlayMode)
        {
            case PlayMode.Interrupt:
                var own = m_AudioSourceTrackers[0];
                // Stopping comes before priming, so the previous sound ends even if the new
                // playback is skipped or fails.
                own.m_AudioSource.Stop();
                // SetFade continues from the level of a fade in progress. If a completed fade-in
                // were left in place, the next one would begin at full level instead of silence.
                own.Fade.SetFade(FadeState.None);
                return Prime(own, audioEvent) ? own : null;
            case PlayMode.Stack or PlayMode.Breadcrumb:
                // A Stack clone is a child of this object and moves with it, while a Breadcrumb
                // clone has no parent and stays where the sound began.
                var clone = new SceneObject(Name + "_AudioEmitter", m_PlayMode == PlayMode.Stack ? Object : null);
                clone.Transform.WorldPosition = Transform.WorldPosition;
                var tracker = new AudioSourceTracker(clone.Add<SoundSource>());
                if (Prime(tracker, audioEvent) && tracker.m_AudioSource.Clip != null)
                {
                    m_AudioSourceTrackers.Add(tracker);
                    return tracker;
                }
                // The clone isn't in the tracker list, so neither RemoveFinishedClones nor
                // OnDestroy would destroy it later.
                clone.Destroy();
                return null;
            default:
                LogManager.LogError($"Invalid SourceMode {m_PlayMode} !", LogChannel.AUDIO);
                return null;
        }
    }

    /// <summary>
    /// Records the volume and pitch the event put on the source, before they are scaled. The volume
    /// has to be kept because each update overwrites the source's own.
    /// </summary>
    private bool Prime(AudioSourceTracker tracker, AudioEvent audioEvent)
    {
        if (!audioEvent.PrimeAudioSource(tracker.m_AudioSource))
        {
            LogManager.LogError($"{Name}:  Failed to prime AudioSource using AudioEvent {audioEvent.Name}", LogChannel.AUDIO);
            return false;
        }
        (tracker.m_NativeVolumeScalar, tracker.m_NativePitchScalar) = (tracker.m_AudioSource.Volume, tracker.m_AudioSource.Pitch);
        return true;
    }

    /// <summary>
    /// A tracker halfway through its fade-in, on an emitter without a fade, with m_VolumeScalar 0.8
    /// and a native scalar of 0.5, gives 0.5 * 1 * 0.8 * 0.5 = 0.2, which the category then scales.
    /// </summary>
    private float GetVolume(AudioSourceTracker tracker) =>
        tracker.Fade.Value * fade.Value * m_VolumeScalar * tracker.m_NativeVolumeScalar
        * (tracker.m_AudioEvent?.GetAudioCategoryVolumeScalar(tracker.m_AudioOverrideCategory) ?? 1);

    /// <summary>Pans fully to one side from 45 degrees on, ignoring the listener's height and pitch.</summary>
    private void Pan(SoundSource source)
    {
        if (!usePan || panObject.Live() is not { } heard || AudioManager.Instance?.battleListener is not { } listener)
            return;
        var ahead = listener.Transform.Forward;
        var towards = heard.Transform.WorldPosition - listener.Transform.WorldPosition;
        // This is the signed angle in the horizontal plane between the listener's forward
        // direction and the object. At 22.5 degrees the pan is 45 / 90 = 0.5; from 45 degrees on,
        // also behind the listener, the clamp holds it at 1 or -1.
        float angle = MathF.Atan2(ahead.Z * towards.X - ahead.X * towards.Z, ahead.X * towards.X + ahead.Z * towards.Z);
        source.Pan = Math.Clamp(2 * float.RadiansToDegrees(angle), -90, 90) / 90;
    }
}
