using Engine;

namespace Brask.Sarvik.UI;

/// <summary>On the object of the canvas whose units the shifts below it use.</summary>
public sealed class ShiftRoot : Component
{
    /// <summary>UI units in a unit of the world.</summary>
    public static float RootScale { get; private set; }

    protected override void OnStart()
    {
        if (Get<Canvas>() is { } canvas)
            RootScale = 1 / canvas.Transform.WorldScale.Y;
    }
}
