/*
 * Puts the instance on the given layer when triggered, together with its children if
 * includeChildren is set.
 */
using Brask.Pellam;

[FXEvent(typeof(FXTrack))]
public sealed class FXSetLayerEvent : FXEvent
{
    public int layer;
    public bool includeChildren = true;

    public override void StartEvent()
    {
        if (Instance is { } instance)
            Utils.SetLayer(instance.Transform, layer, includeChildren);
    }
}
