using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays a view's sounds, when it appears or on request.</summary>
public sealed class UIAudioController : Component
{
    public AudioEvent? audioEvent;

    /// <summary>Plays when the view appears.</summary>
    public AudioEvent? AutoPlayEvent;

    [Handler]
    public void Play()
    {
        if (audioEvent != null)
            AudioManager.Instance?.PlayUI(audioEvent);
    }

    protected override void OnStart()
    {
        if (AutoPlayEvent != null)
            AudioManager.Instance?.PlayUI(AutoPlayEvent);
    }
}
