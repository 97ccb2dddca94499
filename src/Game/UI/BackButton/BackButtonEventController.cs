using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Events;

/// <summary>
/// Lets the back key press the button on its object, while it is the newest such button. What keeps clicks from the button
/// also keeps the key from it.
/// </summary>
public sealed class BackButtonEventController : Component
{
    private ButtonBaseController? _buttonController;
    private bool _unregisterOnDisable = true;

    /// <summary>In real time.</summary>
    public double ShownAt { get; private set; }

    public void OnBackButtonEvent()
    {
        // A hidden button that has kept its position is pressed all the same.
        if (_buttonController.Live() is not { Enabled: true } button || (Object.ActiveInTree && !button.CanBeClicked()))
            return;
        UISounds.Play(UISounds.CLICK, usePool: true);
        button.onClick.Raise();
    }

    /// <param name="unregister">If false, it keeps its position in the stack while hidden.</param>
    public void SetUnregisterOnDisable(bool unregister)
    {
        _unregisterOnDisable = unregister;
        if (unregister && !Object.ActiveInTree)
            BackButtonEventManager.UnregisterBackButton(this);
    }

    protected override void OnCreate()
    {
        _buttonController = Object.Get<ButtonBaseController>();
        if (_buttonController == null)
            LogManager.LogError("BackButtonEventController needs to be on the same object as a ButtonBaseController.");
    }

    protected override void OnEnable()
    {
        ShownAt = Clock.RealNow;
        BackButtonEventManager.RegisterBackButton(this);
    }

    protected override void OnDisable()
    {
        if (_unregisterOnDisable)
            BackButtonEventManager.UnregisterBackButton(this);
    }

    protected override void OnDestroy() => BackButtonEventManager.UnregisterBackButton(this);
}
