using Engine;

namespace Brask;

/// <summary>Turns the hue, saturation and value of a renderer's materials into the vectors that the shaders use.</summary>
public sealed class HueShiftProcessor : Component
{
    public void TriggerHueShiftVectors() { }
}
