/*
 * Runs a source's playback clock and gives it a device voice when one is available. Play registers
 * the source with Sounds, whose update then calls Update each frame until Stop. Time advances with
 * or without a voice, so a silent source still ends or loops on schedule. Losing the voice to
 * another source only ends the sound, not the playback.
 */
using System.Numerics;

namespace Engine;

// Playback.
public sealed partial class SoundSource
{
    private const float SPEED_OF_SOUND = 340;

    private MemoryVoice? ownVoice;
    private Voice? voice;
    private int firstFrame;
    private float wait;
    private float distance;
    private (float Volume, float Pitch, float Pan) heard;

    /// <summary>Also true during the delay and while paused.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The playback position in seconds.</summary>
    public float Time { get; private set; }

    [NotStored]
    public bool Paused
    {
        get;
        set
        {
            field = value;
            UpdatePause();
        }
    }

    internal bool HasVoice => voice is not null;

    /// <summary>Plays the clip from the start, restarting it if it is playing.</summary>
    public void Play()
    {
        Stop();
        if (Clip is null || !IsActive)
            return;
        IsPlaying = true;
        Time = 0;
        wait = Delay;
        firstFrame = Clock.Frame;
        Paused = false;
        // Seeds the previous distance, so that the first Doppler step measures movement since Play
        // and not since an earlier playback.
        distance = ToListener();
        Sounds.Add(this);
        if (wait <= 0)
            AcquireVoice();
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        Sounds.Remove(this);
        EndVoice();
    }

    internal void Update()
    {
        if (Paused)
            return;
        var (volume, pitch, pan) = GetMix(Clock.RealDelta);
        // It doesn't advance in the frame that starts it.
        if (Clock.Frame != firstFrame)
            Pass(Clock.RealDelta, pitch);
        // Pass may just have stopped the source, which leaves no voice to set.
        if (voice is null || (volume, pitch, pan) == heard)
            return;
        heard = (volume, pitch, pan);
        voice.Set(volume, pitch, pan);
    }

    internal void UpdatePause() => voice?.Pause(Paused || Sounds.ArePaused);

    internal void EndVoice()
    {
        voice?.End();
        voice = null;
    }

    private void Pass(float seconds, float pitch)
    {
        if (wait > 0)
        {
            wait -= seconds;
            if (wait > 0)
                return;
            // The part of the frame after the delay counts as playback: with 0.01 s left and a
            // 0.016 s frame, Time starts at 0.006.
            seconds = -wait;
            AcquireVoice();
        }
        Time += seconds * pitch;
        if (voice is { IsFinished: true } || (!Loop && Time >= Clip!.Length + (voice?.Latency ?? 0)))
        {
            Stop();
        }
        else if (Loop && Time >= Clip!.Length)
        {
            // A loop without a voice asks again only here, because a new voice starts at the
            // beginning of the clip, which is where Time now is.
            Time %= Clip.Length;
            if (voice is null)
                AcquireVoice();
        }
    }

    private void AcquireVoice()
    {
        if (!AudioDevice.IsOpen || !Sounds.MakeRoomFor(this))
            return;
        heard = GetMix(0);
        var (volume, pitch, pan) = heard;
        // Loops are streamed even if the clip is decoded, since only StreamVoice repeats. Reading
        // Samples can block until decoding ends.
        if (!Loop && Clip!.Samples is { } samples)
        {
            ownVoice ??= new();
            ownVoice.Begin(samples, volume, pitch, pan);
            voice = ownVoice;
        }
        else
        {
            voice = new StreamVoice(Clip!, volume, pitch, pan);
        }
        if (Sounds.ArePaused)
            voice.Pause(true);
    }

    /// <summary>Computes the effective volume, pitch and pan.</summary>
    private (float Volume, float Pitch, float Pan) GetMix(float seconds)
    {
        float volume = Mute ? 0 : Volume * (Group?.Loudness ?? 1) * Sound.Volume;
        float pitch = Pitch;
        if (InWorld)
        {
            float before = distance;
            distance = ToListener();
            volume *= Attenuate();
            // Closing in by 3.4 units in 0.1 s is 34 per second, a tenth of the speed of sound, so
            // a Doppler of 1 raises the pitch by a factor of 1.1. The clamp limits the jump when
            // something teleports.
            if (Doppler > 0 && seconds > 0)
                pitch *= 1 + Doppler * Math.Clamp((before - distance) / seconds / SPEED_OF_SOUND, -0.5f, 0.5f);
        }
        return (volume, MathF.Max(pitch, 0.01f), Math.Clamp(Pan, -1, 1));
    }

    private float ToListener() =>
        InWorld && SoundListener.Current is { } listener ? Vector3.Distance(listener.Transform.WorldPosition, Transform.WorldPosition) : 0;

    private float Attenuate()
    {
        if (distance <= MinDistance)
            return 1;
        // At distance 4 with a min of 1, Inverse gives 1 / 4 = 0.25; Linear with a max of 5 gives
        // (5 - 4) / (5 - 1) = 0.25. The 0.01 avoids dividing by zero when both distances are
        // equal.
        return Rolloff == SoundRolloff.Inverse
            ? MinDistance / MathF.Min(distance, MaxDistance)
            : Math.Clamp((MaxDistance - distance) / MathF.Max(MaxDistance - MinDistance, 0.01f), 0, 1);
    }
}
