using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The valley map. Its places can be pressed, and its camera moves, only while the map is in front.</summary>
public sealed class HubMapController : Component, IDrag
{
    [Stored] private PanCamController _PanCam = null!;
    [Stored] private Canvas _Map = null!;
    [Stored] private OpacityGroup _Places = null!;

    /// <summary>A 4:3 window needs a higher camera to show every place between the side bars.</summary>
    [Stored] private float narrowScreenHeight = 80;

    private float wideScreenHeight;
    private bool isNarrow;

    /// <summary>The camera does the panning. Taking the drag here cancels the press on a place where it began.</summary>
    public void OnDrag(PointerEvent e)
    {
    }

    protected override void OnCreate()
    {
        _Map.Camera = HubMode.RenderCamera;
        wideScreenHeight = _PanCam.Transform.LocalPosition.Y;
        FitCameraToWindow();
        Screen.Changed.Add(FitCameraToWindow);
    }

    protected override void OnDestroy() => Screen.Changed.Remove(FitCameraToWindow);

    protected override void OnLateFrame()
    {
        bool isInFront = WindowsManager.Instance?.GetTopWindowConfig()?.winController is HubUIController;
        _Places.BlocksHits = isInFront;
        _PanCam.IsCovered = !isInFront;
    }

    /// <summary>Keeps the player's zoom unless the window changes between narrow and wide.</summary>
    private void FitCameraToWindow()
    {
        bool wasNarrow = isNarrow;
        isNarrow = WindowsManager.Instance?.GetScreenRatio() == ScreenRatio.RATIO_4_3;
        if (isNarrow != wasNarrow)
            _PanCam.SetHeight(isNarrow ? narrowScreenHeight : wideScreenHeight);
    }
}
