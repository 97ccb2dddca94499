using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Dims what lies behind popups. Its images have two clips: in and out.</summary>
public sealed class PopupDimmer : Component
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
        // The new image takes over the current state, so that nothing flickers.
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

    /// <summary>Input passes through while it fades out.</summary>
    public void UnBlurBackground()
    {
        if (isUp && dimmer != null)
            FadeOut(dimmer);
    }

    private void FadeOut(Image faded)
    {
        isUp = faded.HitTarget = false;
        Play(clip: 1).Then(_ => faded.Object.Active = isUp && faded == dimmer);
    }

    private Operation Play(int clip)
    {
        var player = dimmer!.Object.Get<ClipPlayer>()!;
        player.RealTime = true;
        return player.Play(player.Clips[clip].Name, null);
    }
}
