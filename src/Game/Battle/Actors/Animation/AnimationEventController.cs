using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Plays a sound when an animation clip calls for it.</summary>
public sealed class AnimationEventController : Component
{
    public AudioEvent? audioEvent;
    public AudioEmitter? ae;
    public string defaultState = "DefaultIdle";
    public string overrideAudioId = "";
    public float time;

    [Handler]
    public void PlayAnimAudio()
    {
        if (AudioManager.Instance != null && audioEvent != null)
            ae.Live()?.Play(audioEvent);
    }
}
