namespace Brask.Sarvik.Managers;

/// <summary>Plays music, ambience and the sounds of the loaded banks.</summary>
public interface IAudioManager
{
    void LoadAudioBank(string id);

    void UnloadAudioBank(string id);

    /// <param name="key">Such as "ui_click". An unknown one is silent.</param>
    /// <returns>The id of the playing sound; −1 when nothing plays.</returns>
    int PlayFromAudioBank(string key, bool usePoolIfAvailable);

    /// <summary>Silences everything but music and the interface.</summary>
    void ToggleMute(bool mute);

    void StopMusic();

    void StopAmbience();
}
