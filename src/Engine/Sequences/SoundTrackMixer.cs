/*
 * Makes the cues follow the bound SoundSource, adding one to an object that has none. Without a
 * source, cues are left alone; stopping ends them all.
 */
namespace Engine;

internal sealed class SoundTrackMixer : TrackMixer
{
    protected internal override void OnFrame(object? bound)
    {
        var source = bound as SoundSource ?? (bound as SceneObject ?? (bound as Component)?.Object)?.GetOrAdd<SoundSource>();
        if (source is null)
            return;
        foreach (var input in Inputs)
            ((SoundCue)input).Follow(source);
    }

    protected internal override void OnStop()
    {
        foreach (var input in Inputs)
            ((SoundCue)input).End();
    }
}
