using Engine;

namespace Brask;

/// <summary>Callbacks before the camera on its object draws. By then the camera has its final pose for the frame.</summary>
public sealed class CameraEvents : Component
{
    public Action? OnPreCullEvent { get; set; }

    public Action? OnPreRenderEvent { get; set; }

    protected override void OnCreate()
    {
        Get<Camera>()?.BeforeCull.Add(OnPreCull);
        Get<Camera>()?.BeforeDraw.Add(OnPreRender);
    }

    private void OnPreCull(Camera camera) => OnPreCullEvent?.Invoke();

    private void OnPreRender(Camera camera) => OnPreRenderEvent?.Invoke();
}
