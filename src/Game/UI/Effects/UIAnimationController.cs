using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Runs the looping clip on its object only while the object is on screen.</summary>
public sealed class UIAnimationController : Component
{
    private ClipPlayer? player;

    public void EnableAnimation(bool enable) => player?.Enabled = enable;

    protected override void OnStart()
    {
        player = Get<ClipPlayer>();
        EnableAnimation(false);
        GetOrAdd<UIAnimationVisibilitySupport>().Init(this);
    }
}
