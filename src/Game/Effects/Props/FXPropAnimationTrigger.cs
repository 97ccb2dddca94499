using Brask;
using Engine;

/// <summary>Scenery that plays its sound and its clip when someone walks into it.</summary>
public sealed class FXPropAnimationTrigger : Component, ITriggerEnter
{
    private bool destroyed;

    public void OnTriggerEnter(Collider other)
    {
        if (destroyed)
            return;
        Get<ActorAudioController>()?.PlayAudioEvent();
        if (Get<ClipPlayer>() is not { } player)
            return;
        player.Play();
        if (Get<Collider>() is { } collider)
            (collider.Enabled, destroyed) = (false, true);
    }
}
