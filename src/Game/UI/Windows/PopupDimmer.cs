using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Dims what lies behind popups. Its pictures have two clips: in and out.</summary>
public sealed class PopupDimmer : Component, IPopupBackdrop
{
    private Image? dimmer;
    private bool isUp;

    public void PrepareToBlur(UILayer layer, Image target)
    {
        if (dimmer == target)
            return;
        if (dimmer != null)
            dimmer.Object.Active = false;
        dimmer = target;
        // It takes over as it is: what was dark stays dark.
        dimmer.HitTarget = dimmer.Object.Active = isUp;
        if (isUp && dimmer.Object.Get<ClipPlayer>() is { } player)
            player.Pose(player.Clips[0].Name, player.Clips[0].Length);
    }

    public void BlurBackground()
    {
        if (isUp || dimmer == null)
            return;
        isUp = dimmer.HitTarget = dimmer.Object.Active = true;
        Play(clip: 0);
    }

    /// <summary>While it fades the player can press what lies behind.</summary>
    public void UnBlurBackground()
    {
        if (!isUp || dimmer == null)
            return;
        isUp = dimmer.HitTarget = false;
        var faded = dimmer;
        Play(clip: 1).Then(_ => faded.Object.Active = isUp && faded == dimmer);
    }

    private Operation Play(int clip)
    {
        var player = dimmer!.Object.Get<ClipPlayer>()!;
        player.RealTime = true;
        return player.Play(player.Clips[clip].Name, null);
    }
}
