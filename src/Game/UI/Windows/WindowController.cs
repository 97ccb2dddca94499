using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The base class of windows. The opener configures it before it starts; it is notified when it is covered and uncovered.
/// </summary>
public partial class WindowController : UIComponentBase
{
    /// <summary>Followed by the path that the window was opened with.</summary>
    public const string WINDOW_INTRO_COMPLETE = "WINDOW_INTRO_COMPLETE_";

    [Stored] protected WindowAnimationController? _WindowAnimator;
    [Stored] protected string audioEvent_onopen = "ui_popup";

    /// <summary>Plays the opening sound on every layer, not only on popup layers.</summary>
    [Stored] protected bool forceAudioEvent;

    private bool useAudioEvent = true;
    private bool coversOthers;

    /// <summary>Without one the window can't leave the stack by itself.</summary>
    protected WindowsManager? _windowsManager;

    /// <summary>True for the front window.</summary>
    public bool TopMostWindow { get; set; }

    /// <summary>The window has moved in. Until then it takes no presses: the player can't have read it yet.</summary>
    public bool IsIntroComplete { get; private set; }

    public Action<WindowController>? OnCloseCallback { get; set; }

    public bool IsClosedViaBackButton { get; set; }

    public void Init(Action<WindowController>? onClose) => OnCloseCallback = onClose;

    public void Init(WindowsManager manager, UILayer layer)
    {
        _windowsManager = manager;
        coversOthers = layer.TakesTop();
        useAudioEvent = (forceAudioEvent || layer is UILayer.POPUP or UILayer.CRITICAL) && audioEvent_onopen.Length > 0;
    }

    public virtual void OnWindowIntroComplete() =>
        GameEventsManager.Instance.BroadcastMessage(WINDOW_INTRO_COMPLETE + Object.Name);

    public virtual void Refresh()
    {
    }

    /// <summary>Called when it is put on the stack, before the opener has configured it.</summary>
    public virtual void OnOpen()
    {
    }

    /// <summary>Called when another window covers it.</summary>
    public virtual void OnLeave()
    {
    }

    /// <summary>Called when the window that covered it has closed.</summary>
    public virtual void OnReturn()
    {
    }

    [Handler]
    public virtual void OnBackButton() => IsClosedViaBackButton |= !IsClosing;

    protected override void OnCreate() => _WindowAnimator ??= Object.Get<WindowAnimationController>();

    protected override void OnStart()
    {
        if (useAudioEvent && audioEvent_onopen.Length > 0)
            UISounds.Play(audioEvent_onopen);
        if (!IsClosing && _WindowAnimator.Live() is { AutoPlay: true } animator)
        {
            Object.GetOrAdd<OpacityGroup>().Interactable = false;
            animator.StartIntroSequence(CompleteIntro, coversOthers);
        }
        else
        {
            CompleteIntro();
        }
    }

    private void CompleteIntro()
    {
        if (Destroyed)
            return;
        IsIntroComplete = true;
        if (!IsClosing)
            Object.Get<OpacityGroup>()?.Interactable = true;
        OnWindowIntroComplete();
    }
}
