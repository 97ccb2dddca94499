using System.Numerics;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The root of the user interface. It opens windows by their asset paths on their layers and keeps them on one stack,
/// in the order of their opening.
/// </summary>
public sealed partial class WindowsManager : Component
{
    private static WindowsManager? _instance;

    [Stored] private Camera UICamera = null!;
    [Stored] private Canvas UICanvas = null!;
    [Stored] private UILayersController LayersController = null!;

    private UIRect uiCanvasTranform = null!;

    /// <summary>Created on first use and kept for the whole run. Null only if its template can't be loaded.</summary>
    public static WindowsManager? Instance => _instance.Live() ?? MakeInstance();

    /// <summary>Off while a battle answers the back key itself.</summary>
    public bool BackButtonEnabled { get; set; } = true;

    /// <summary>Of the canvas, in UI units.</summary>
    public Vector2 ViewSize { get; private set; }

    public Camera GetUICamera() => UICamera;

    public void Init()
    {
        uiCanvasTranform = UICanvas.Rect;
        UpdateViewSize();
        UpdateDragThreshold();
        UpdateCanvasScaler();
        Screen.Changed.Add(UpdateCanvasScaler);
        ServiceLocator.Register<IWindowsManager>(this);
    }

    protected override void OnDestroy()
    {
        Screen.Changed.Remove(UpdateCanvasScaler);
        ServiceLocator.Unregister<IWindowsManager>(this);
    }

    // Runs late, so that components that handle the back key themselves can consume it first.
    protected override void OnLateFrame()
    {
        UpdateViewSize();
        if (Input.Back && BackButtonEnabled && !IsFading && LoadingLayerController?.Showing != true)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.BACK_BUTTON_PRESSED);
    }

    private static WindowsManager? MakeInstance()
    {
        if (App.Quitting)
            return null;
        var root = Scenes.Find(CoreConst.MAIN_UI_TEMPLATE)
            ?? UIPrefabsManager.Load(CoreConst.UI_DIR + CoreConst.MAIN_UI_TEMPLATE);
        if (root == null)
        {
            Log.Error("WindowsManager prefab not found!");
            return null;
        }
        root.Name = CoreConst.MAIN_UI_TEMPLATE;
        root.Persist();
        _instance = root.Get<WindowsManager>();
        if (_instance == null)
            Log.Error("WindowsManager not found on the prefab!");
        _instance?.Init();
        return _instance;
    }

    /// <summary>For operations that can't do without the root.</summary>
    private static WindowsManager? InstanceOrError()
    {
        var instance = Instance;
        if (instance == null)
            LogManager.LogError("WindowsManager Instance is null.");
        return instance;
    }
}
