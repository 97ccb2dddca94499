/*
 * Plays nothing: a call to the audio interface only adds a line to the caller's list, so a test
 * can check what was asked for and in which order.
 */
using Brask.Sarvik.Managers;

namespace Brask.Tests;

/// <summary>Writes down what should be heard.</summary>
public sealed class AudioNotes(List<string> notes) : IAudioManager
{
    public void LoadAudioBank(string id) => notes.Add("load " + id);

    public void UnloadAudioBank(string id) => notes.Add("unload " + id);

    public int PlayFromAudioBank(string key, bool usePoolIfAvailable)
    {
        // The key stands alone, and the pool flag leaves no trace.
        notes.Add(key);
        return 0;
    }

    public void ToggleMute(bool mute) => notes.Add(mute ? "mute" : "unmute");

    public void StopMusic() => notes.Add("no music");

    public void StopAmbience() => notes.Add("no ambience");
}
