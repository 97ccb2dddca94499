using System.Numerics;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The scene of the older castle view, which takes the place of the valley: its camera, and the screen in front of it. In play the
/// castle's map has replaced it; <c>./run --screen OldCastleView</c> shows it.
/// </summary>
public sealed class CastleMainController : Component
{
    /// <summary>From there the camera sees the castle's whole width.</summary>
    private const float NARROW_SCREEN_HEIGHT = 79;

    [Stored] private VirtualCamera ViewCamera = null!;
    [Stored] private PanCamController PanCam = null!;
    [Stored] private Canvas View = null!;
    [Stored] private CastleViewController CastleViewController = null!;

    private bool inCastleViewMode;
    private CastleViewMode.ViewMode mode;
    private Vector3 origCamPos;

    [SampleScreen(Player = "Veteran")]
    public static void OldCastleView() => Open(CastleViewMode.ViewMode.Manage);

    /// <summary>Adds the view to the hub, which doesn't load it by itself, and shows it.</summary>
    internal static void Open(CastleViewMode.ViewMode mode)
    {
        if (ServiceLocator.Get<CastleMainController>() == null)
            UIPrefabsManager.Load(Const.CASTLE_VIEW_PREFAB);
        CastleViewMode.ShowCastleViewMode(new() { Force = true, ViewMode = mode });
    }

    public void Init(CastleViewMode.ViewMode mode)
    {
        this.mode = mode;
        CastleViewController.Init(mode);
    }

    public bool InCastleMode() => inCastleViewMode;

    public void ToggleCastleMode(bool active)
    {
        ViewCamera.Enabled = inCastleViewMode = active;
        if (!active)
            return;
        if (mode == CastleViewMode.ViewMode.Siege)
            WindowsManager.Open<SiegeOpponentSelectionController>(Const.SIEGE_OPPONENT_SELECT_PREFAB, UILayer.SCREEN)?.Init(CastleViewController);
        else
            WindowsManager.Open(Const.SIEGE_CASTLE_OVERVIEW_SCREEN_PREFAB, UILayer.SCREEN);
        ViewCamera.Transform.LocalPosition = origCamPos;
        if (WindowsManager.Instance?.GetScreenRatio() == ScreenRatio.RATIO_4_3)
            PanCam.SetHeight(NARROW_SCREEN_HEIGHT);
    }

    protected override void OnCreate()
    {
        ServiceLocator.Register(this);
        HubMode.AddWorldPanCam(Const.CASTLE_VIEW_PREFAB, PanCam);
        View.Camera = HubMode.RenderCamera;
        origCamPos = ViewCamera.Transform.LocalPosition;
    }

    protected override void OnDestroy() => ServiceLocator.Unregister(this);
}
