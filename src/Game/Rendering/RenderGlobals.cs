using Engine;

namespace Brask;

/// <summary>A scene's lighting and post-processing values.</summary>
public sealed class RenderGlobals : Component
{
    public static void ResetAllOverrideMixers()
    {
    }
}
