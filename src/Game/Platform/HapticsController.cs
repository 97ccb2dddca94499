using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>Short vibrations of the device.</summary>
public sealed class HapticsController : Component
{
    public void VibrateLight() => Device.Current.Vibrate(strong: false);

    /// <summary>The same as <see cref="VibrateLight"/>: the game uses only the device's key-press feedback.</summary>
    public void VibrateHeavy() => VibrateLight();

    protected override void OnCreate() => ServiceLocator.Register(this);

    protected override void OnDestroy() => ServiceLocator.Unregister(this);
}
