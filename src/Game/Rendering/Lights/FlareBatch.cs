using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Shows the flares of the scene's lamps for one camera. Without an active batch they are hidden.</summary>
public sealed class FlareBatch : Component
{
    private Camera? camera;

    public void SwitchCamera(Camera newCamera) => camera = newCamera;

    public void Refresh()
    {
        if (camera.Live() is not { } viewer)
            return;
        foreach (var lamp in LampFlare.All)
        {
            var view = viewer.WorldToView(lamp.Transform.WorldPosition);
            float offCenter = Vector2.Distance(new(view.X, view.Y), new(0.5f));
            // A flare is strongest in the middle of the screen and gone just outside it.
            lamp.Show(viewer, view.Z > 0 ? Math.Clamp(1.5f - 2 * offCenter, 0, 1) : 0);
        }
    }

    protected override void OnLateFrame() => Refresh();

    protected override void OnDisable() => LampFlare.All.ForEach(static lamp => lamp.Hide());
}
