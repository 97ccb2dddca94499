using Engine;

namespace Brask;

/// <summary>Makes the emitter on its object play repeatedly, with pauses.</summary>
public sealed class AudioRandomizer : Component
{
    private AudioEmitter? ae;
    private float currentTimer;
    private float emitterFrequency;
    private bool playing;

    /// <param name="ev">The template of an event; without one the emitter keeps its own.</param>
    /// <param name="seconds">From one play to the next, at least.</param>
    public void Setup(SceneObject? ev, float seconds)
    {
        emitterFrequency = seconds;
        ae = Get<AudioEmitter>();
        if (ae != null && ev != null)
            ae.m_AudioEvent = ev.Get<AudioEvent>();
    }

    public void StartTimer() => playing = true;

    public void StopTimer() => playing = false;

    protected override void OnFrame()
    {
        if (!playing)
            return;
        currentTimer += Clock.Delta;
        if (currentTimer < emitterFrequency || ae.Live() is not { } emitter || emitter.GetIsPlaying())
            return;
        emitter.SelectAndPlayAudioClip();
        currentTimer = 0;
    }
}
