using Engine;

namespace Brask;

/// <summary>A sound that belongs to a spot of a level and is heard when the camera comes near.</summary>
public sealed class AudioTrigger : Component
{
    public AudioEvent? audioEvent;

    /// <summary>It sounds again and again once it was started.</summary>
    public bool loopNextEvent;

    /// <summary>In seconds.</summary>
    public float nextEventDelay = 3;

    private SoundSource? audioSource;
    private float timeSinceLastTrigger;
    private float eventDelayCounter;
    private int id = -1;

    /// <summary>The camera calls it in every frame in which it is near: the sound doesn't begin again before its end.</summary>
    public void TriggerStart()
    {
        if (audioEvent != null && audioSource is { IsPlaying: false } && AudioManager.Instance is { } audio && !audio.IsAudioEmitterPlaying(id))
            id = audio.PlayUI(audioEvent, usePoolingIfAvailable: true);
        (eventDelayCounter, timeSinceLastTrigger) = (0, 0);
    }

    protected override void OnStart()
    {
        audioSource = Get<SoundSource>();
        if (audioSource != null && audioEvent != null)
            (audioSource.MinDistance, audioSource.MaxDistance) = (audioEvent.m_MinDistance, audioEvent.m_MaxDistance);
    }

    protected override void OnFrame()
    {
        if (audioSource is { IsPlaying: true, Clip: { } clip })
        {
            timeSinceLastTrigger += Clock.Delta;
            if (timeSinceLastTrigger < clip.Length)
                return;
            timeSinceLastTrigger = 0;
            AudioManager.Instance?.StopFromId(id);
        }
        else if (audioSource != null && loopNextEvent)
        {
            eventDelayCounter += Clock.Delta;
            if (eventDelayCounter >= nextEventDelay)
                TriggerStart();
        }
    }
}
