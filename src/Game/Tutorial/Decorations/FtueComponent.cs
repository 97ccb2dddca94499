using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Draws the player's eye to the object that it is added to, and announces the clicks and presses of its button as game
/// events, for which the tutorial can wait.
/// </summary>
public sealed class FtueComponent : Component
{
    public const string CLICK_EVENT = "FTE_BUTTON_CLICK_";
    public const string DOWN_EVENT = "FTE_BUTTON_DOWN_";

    // A lifted target hides the dimmer's hole; one in the world is seen through it.
    private const float HoleInsideTarget = 0.4f;
    private const float HoleAroundTarget = 0.65f;

    private bool _AddCanvasWhenActive;
    private bool _isWorldSpace;
    private bool _force;
    private int _canvasSortingOrder;
    private SceneObject? _prefab;
    private Canvas? _canvas;
    private HitTester? _raycaster;
    private FtueDimmerMaskController? _dimmer;
    private FteWorldRaycaster? _worldRaycaster;
    private ButtonBaseController? _button;

    /// <summary>All else on the interface is blocked.</summary>
    public bool IsForced => _force && !_isWorldSpace;

    [SampleScreen(Player = "AfterTutorial")]
    public static void TutorialStep()
    {
        var target = Scenes.Find("Campaign")!;
        target.Add<FtueComponent>().StartComponent(new() { Force = true, Dimmer = true, TemplateName = "Sarvik/FTE/FteHighlight" });
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new()
            {
                ObjPrefab = Const.FTE_DIALOG_TOOLTIP,
                ObjConfig = new FteDialogConfig { Speaker = "ID_DIALOGUES_KEEPER_WELCOME_1_NAME", Image = "icon_mercenary_runa_card", Dialogue = "ID_HINT_ROAD" },
            },
            FtueTargets.GetFocus(target.Transform));
    }

    public void StartComponent(FteComponentConfig? config)
    {
        if (config == null)
            return;
        // An interrupted step may have decorated it already.
        RemoveDecorations();
        if (config.Dimmer)
            OpenDimmer(config.IsWorldSpace);
        if (config.TemplateName != "")
            AddHighlight(config);
        _force = config.Force;
        _isWorldSpace = config.IsWorldSpace;
        _canvasSortingOrder = config.CanvasSortingOrder;
        if (!_force)
            return;
        if (Object.ActiveInTree)
            AddCanvas();
        else
            _AddCanvasWhenActive = true;
    }

    /// <summary>Undoes everything and removes this component.</summary>
    public void EndComponent()
    {
        if (Destroyed)
            return;
        RemoveDecorations();
        Object.Send("FTEEndComponent");
        _button?.onClick.Remove(BroadcastClick);
        _button?.onDown.Remove(BroadcastDown);
        // At once, or the next step would decorate the same target with this component.
        DestroyNow();
    }

    protected override void OnStart()
    {
        _button ??= Get<ButtonBaseController>();
        _button?.onClick.Add(BroadcastClick);
        _button?.onDown.Add(BroadcastDown);
    }

    protected override void OnEnable()
    {
        if (_AddCanvasWhenActive)
            AddCanvas();
    }

    /// <summary>The dimmer must not outlive a target whose screen has closed.</summary>
    protected override void OnDestroy()
    {
        if (!App.Quitting)
            _dimmer.Live()?.Close();
    }

    /// <summary>Not for a grey button: the click has only told what is missing.</summary>
    private void BroadcastClick()
    {
        if (_button is { LooksDisabled: false })
            GameEventsManager.Instance.BroadcastMessage(CLICK_EVENT + Object.Name);
    }

    private void BroadcastDown() => GameEventsManager.Instance.BroadcastMessage(DOWN_EVENT + Object.Name);

    private void OpenDimmer(bool isWorldSpace)
    {
        _dimmer = WindowsManager.Open<FtueDimmerMaskController>(Const.FTE_DIMMER_MASK, UILayer.DIALOGUE);
        if (_dimmer == null)
            return;
        // Below the other dialogue windows.
        _dimmer.Object.SiblingIndex = 0;
        _dimmer.SetFocusPosition(FtueTargets.GetFocus(Transform));
        _dimmer.SetHole(FtueTargets.GetHeightOnScreen(Object) * (isWorldSpace ? HoleAroundTarget : HoleInsideTarget));
        _dimmer.PlayMaskAnimation();
    }

    private void AddHighlight(FteComponentConfig config)
    {
        _prefab = UIPrefabsManager.Load(config.TemplateName);
        if (_prefab == null)
        {
            LogManager.LogError("Cannot load prefab for fte component: " + config.TemplateName, LogChannel.UI);
            return;
        }
        var lastChild = Object.Children.LastOrDefault();
        _prefab.SetParent(Object);
        _prefab.SiblingIndex = 0;
        if (_prefab.Rect is { } rect)
            rect.SizeDelta += rect.Size * new Vector2(GetGrowth(config.XScale), GetGrowth(config.YScale));
        if (config.BindToChild && lastChild != null)
            _prefab.Get<FtueScalableHighlight>()?.Initialize(lastChild.Transform);
        _prefab.Transform.WorldPosition += new Vector3(config.XOffset, config.YOffset, 0);
    }

    private static float GetGrowth(float scale) => scale > 0 ? scale - 1 : 0;

    /// <summary>Lifts the target above everything, or lets its clicks through the dimmer if it stands in the world.</summary>
    private void AddCanvas()
    {
        _AddCanvasWhenActive = false;
        if (!_isWorldSpace)
        {
            _canvas = Object.Add<Canvas>();
            _raycaster = Object.Add<HitTester>();
            (_canvas.OverrideSorting, _canvas.SortOrder) = (true, _canvasSortingOrder);
            // A list would cut the highlight off at the card's edges.
            _canvas.IgnoresClips = true;
            Utils.SetLayerRecursive(Object, GameLayers.UI);
            return;
        }
        if (HubMode.WorldPanCam == null)
        {
            LogManager.LogError("World Pan Cam is null.");
            return;
        }
        Utils.SetLayerRecursive(Object, GameLayers.FTE);
        _worldRaycaster = Object.Add<FteWorldRaycaster>();
    }

    private void RemoveDecorations()
    {
        _AddCanvasWhenActive = false;
        _prefab.Live()?.Active = false;
        _prefab.Live()?.Destroy();
        // At once: the next step may lift the same target.
        _raycaster.Live()?.DestroyNow();
        _canvas.Live()?.DestroyNow();
        _dimmer.Live()?.Close();
        if (_force)
            Utils.SetLayerRecursive(Object, GameLayers.UI);
        _worldRaycaster.Live()?.Destroy();
        _prefab = null;
        _raycaster = null;
        _canvas = null;
        _dimmer = null;
        _worldRaycaster = null;
        _force = false;
    }
}
