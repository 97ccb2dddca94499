using Engine;

namespace Brask.Pellam.Timeline;

public static class TimelineExtensions
{
    /// <summary>The clip with the greatest weight, the earlier one of equals; null between clips.</summary>
    public static ClipBehaviour? FindActivePlayable(this TrackMixer mixer)
    {
        ClipBehaviour? active = null;
        for (int i = 0; i < mixer.Inputs.Count; i++)
            if (mixer.Inputs[i].Weight > (active?.Weight ?? 0))
                active = mixer.Inputs[i];
        return active;
    }
}
