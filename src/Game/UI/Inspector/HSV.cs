using Engine;

namespace Brask.Sarvik;

/// <summary>Keeps a colour shift for editing tools.</summary>
public sealed class HSV : Component
{
    [Stored] public float hue = 0;
    [Stored] public float sat = 0;
    [Stored] public float value = 0;
    [Stored] public bool updateShader = false;
}
