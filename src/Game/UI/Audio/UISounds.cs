using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Plays the sounds of the "UI" bank. Without an audio manager it does nothing.</summary>
public static class UISounds
{
    public const string CLICK = "ui_click";
    public const string SELECT_CARD = "ui_selectcard";

    /// <param name="usePool">For sounds that come often: their emitter is kept for the next time.</param>
    public static void Play(string key, bool usePool = false) => ServiceLocator.Get<IAudioManager>()?.PlayFromAudioBank(key, usePool);
}
