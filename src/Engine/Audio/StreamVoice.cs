using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Streams a clip in a gapless loop; for one playback the source stops it in time. (Raylib would cut off the end of a
/// stream that doesn't loop.)
/// </summary>
internal sealed class StreamVoice : Voice
{
    private readonly GCHandle file;
    private readonly Music music;

    public unsafe StreamVoice(SoundClip clip, float volume, float pitch, float pan)
    {
        file = GCHandle.Alloc(clip.File, GCHandleType.Pinned);
        fixed (byte* type = ".ogg\0"u8)
            music = Raylib.LoadMusicStreamFromMemory((sbyte*)type, (byte*)file.AddrOfPinnedObject(), clip.File.Length);
        Set(volume, pitch, pan);
        Raylib.PlayMusicStream(music);
        StreamFeeder.Add(this);
    }

    public override bool IsFinished => false;

    public override void Set(float volume, float pitch, float pan)
    {
        Raylib.SetMusicVolume(music, volume * CENTER_GAIN);
        Raylib.SetMusicPitch(music, pitch);
        Raylib.SetMusicPan(music, ToDevice(pan));
    }

    public override void Pause(bool pause)
    {
        if (pause)
            Raylib.PauseMusicStream(music);
        else
            Raylib.ResumeMusicStream(music);
    }

    public override void End()
    {
        StreamFeeder.Remove(this);
        if (AudioDevice.IsOpen)
            Raylib.UnloadMusicStream(music);
        file.Free();
    }

    /// <summary>Refills the buffer. Runs on the feeder thread.</summary>
    public void Feed() => Raylib.UpdateMusicStream(music);
}
