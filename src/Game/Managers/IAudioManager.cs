namespace Brask.Sarvik.Managers;

/// <summary>Plays the game's sounds.</summary>
public interface IAudioManager
{
    /// <param name="key">Such as "ui_click". An unknown one is silent.</param>
    /// <returns>The number of the playing sound; −1 when nothing plays.</returns>
    int PlayFromAudioBank(string key, bool usePoolIfAvailable);
}
