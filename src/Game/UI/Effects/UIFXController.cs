using System.Numerics;
using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays an effect on a widget: among the widget's objects, or rendered into an image that can be clipped and layered.</summary>
public sealed class UIFXController : Component
{
    public bool PlayOnEnable;

    /// <summary>The effect's id.</summary>
    public string ECString = "";
    public bool IsRenderTexture;
    public Vector2 TextureResolution = new(256, 256);
    public Color TextureColor = Color.White;

    /// <summary>The effect's target, by default this object. Effects are made in metres: scale it by about 100.</summary>
    public SceneObject? ECParent;

    /// <summary>Widgets that are drawn above the effect while it plays.</summary>
    public SceneObject[] OccludingObjects = [];
    public int FXSortOrder = 4;

    private readonly List<Action> _completeActions = [];
    private bool _refreshOccludingObjects;
    private bool _occludingObjectsToggled;
    private WindowController? _window;
    private bool _stopped;

    /// <summary>Shows the render texture.</summary>
    public RawImage? RawImage { get => field.Live(); internal set; }

    [Handler]
    public void PlayEC()
    {
        if (string.IsNullOrEmpty(ECString))
        {
            LogManager.LogError("EC string not set!", LogChannel.UI);
            return;
        }
        _stopped = false;
        SetOccludingState(true);
        UIFXManager.Instance?.PlayEC(this);
        StopSteps(nameof(WaitForEnd));
        Run(WaitForEnd(), nameof(WaitForEnd));
    }

    [Handler]
    public void StopEC()
    {
        StopSteps(nameof(WaitForEnd));
        UIFXManager.Existing?.StopEC(this);
        SetOccludingState(false);

        // A callback may play again and register anew.
        Action[] callbacks = [.. _completeActions];
        _completeActions.Clear();
        foreach (var callback in callbacks)
            callback();
    }

    /// <summary>The action runs once, when the effect ends, is stopped or fails to load.</summary>
    public void RegisterCallback(Action? onComplete)
    {
        if (onComplete != null && !_completeActions.Contains(onComplete))
            _completeActions.Add(onComplete);
    }

    public void UnregisterCallback(Action onComplete) => _completeActions.Remove(onComplete);

    public void SetOccludingState(bool isLifted) => (_refreshOccludingObjects, _occludingObjectsToggled) = (true, isLifted);

    public void RefreshOccludingObjects()
    {
        _refreshOccludingObjects = false;
        if (IsRenderTexture)
            return;
        int order = FXSortOrder;
        foreach (var occluder in OccludingObjects)
        {
            if (occluder.Live() == null)
                continue;
            if (_occludingObjectsToggled)
                Lift(occluder, ++order);
            else
                Lower(occluder);
        }
    }

    /// <summary>Stops a looping effect while its window is covered or the screen fades, and restarts it afterwards.</summary>
    public void Refresh()
    {
        if (IsRenderTexture || !IsActive || _window.Live() is not { } window)
            return;
        bool isVisible = window.TopMostWindow && WindowsManager.Instance?.IsFading != true;
        if (isVisible && _stopped)
        {
            PlayEC();
        }
        else if (!isVisible && UIFXManager.Existing is { } manager && manager.IsECLooping(this) && !manager.IsECFinished(this))
        {
            StopEC();
            _stopped = true;
        }

        // The end of a fade changes no window, so no further event would come.
        if (_stopped && window.TopMostWindow)
            Run(RefreshAfterFade());
    }

    protected override void OnCreate() => this.Listen(GameEventsConstants.ON_REFRESH_UIFX, Refresh);

    protected override void OnStart() => _window = GetInParents<WindowController>();

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            PlayEC();
    }

    protected override void OnDisable()
    {
        if (App.Quitting)
            return;
        StopEC();
        RefreshOccludingObjects();
    }

    protected override void OnLateFrame()
    {
        if (_refreshOccludingObjects)
            RefreshOccludingObjects();
    }

    private static void Lift(SceneObject occluder, int order)
    {
        var canvas = occluder.GetOrAdd<Canvas>();
        (canvas.OverrideSorting, canvas.SortOrder) = (true, order);
        occluder.GetOrAdd<HitTester>();
    }

    private static void Lower(SceneObject occluder)
    {
        occluder.Get<HitTester>()?.DestroyNow();
        occluder.Get<Canvas>()?.DestroyNow();
    }

    private IEnumerator<Wait> WaitForEnd()
    {
        while (UIFXManager.Existing?.IsECFinished(this) == false)
            yield return Wait.Frame;
        StopEC();
    }

    private IEnumerator<Wait> RefreshAfterFade()
    {
        yield return Wait.Until(static () => WindowsManager.Instance?.IsFading != true);
        Refresh();
    }
}
