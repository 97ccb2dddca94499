using Engine;

namespace Brask.Sarvik;

/// <summary>Caps the frame rate when its scene starts.</summary>
public sealed class SetTargetFPS : Component
{
    public int TargetFPS = 30;

    protected override void OnStart() => App.TargetFrameRate = TargetFPS;
}
