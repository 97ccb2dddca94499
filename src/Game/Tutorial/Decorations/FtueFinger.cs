using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a highlight's finger tap from below where the screen has no room for it above the target.</summary>
public sealed class FtueFinger : Component
{
    [Stored] private Transform _Hand = null!;
    [Stored] private Transform _Finger = null!;

    // Once the target has its place.
    protected override void OnLateFrame()
    {
        var finger = WindowsManager.WorldToUIScreen(FtueTargets.GetFocus(_Finger));
        if (finger.Y > Screen.Size.Y)
            _Hand.LocalScale = new Vector3(1, -1, 1);
    }
}
