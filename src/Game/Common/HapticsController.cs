using Engine;

namespace Brask.Pellam;

/// <summary>Short vibrations of the device.</summary>
public sealed class HapticsController : Component
{
    public void VibrateLight()
    {
    }

    public void VibrateHeavy()
    {
    }
}
