/*
 * Creates one emitter, on its own object under "AudioInstances", and reuses it for each
 * PlayAudioEvent until the component is destroyed, which destroys that object too. If the template
 * has no AudioEvent, no emitter is made and playing does nothing.
 */
using Engine;

namespace Brask;

/// <summary>One sound that animations and effects play by name.</summary>
public sealed class ActorAudioController : Component
{
    /// <summary>The template of an event.</summary>
    public SceneObject? audioEvent;

    private AudioEvent? ev;
    private AudioEmitter? emitter;

    [Handler]
    public void PlayAudioEvent()
    {
        if (ev != null)
            emitter.Live()?.Play(ev);
    }

    protected override void OnCreate()
    {
        ev = audioEvent?.Get<AudioEvent>();
        if (ev != null)
            emitter = new SceneObject(ev.Name, Scenes.Find("AudioInstances")).Add<AudioEmitter>();
    }

    protected override void OnDestroy()
    {
        emitter.Live()?.Object.Destroy();
        (ev, emitter) = (null, null);
    }
}
