using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The top bar's back arrow. Its single handler is the front screen. It is registered in the <see cref="ServiceLocator"/>
/// while it exists.
/// </summary>
public sealed class GlobalBackButtonController : Component
{
    /// <summary>Lies over the arrow while it is disabled.</summary>
    [Stored] private SceneObject? _Darkening = null;
    [Stored] private ButtonBaseController? _Button = null;

    private IGlobalBackButtonHandler? _handler;

    /// <summary>The screen that it closes.</summary>
    public IGlobalBackButtonHandler? Handler => _handler.Live();

    /// <summary>Replaces any other handler.</summary>
    public void RegisterBackButtonHandler(IGlobalBackButtonHandler handler)
    {
        _handler = handler;
        RefreshVisibility();
    }

    /// <summary>Does nothing if another handler has replaced it. The arrow stays visible for the next screen.</summary>
    public void UnregisterBackButtonHandler(IGlobalBackButtonHandler handler)
    {
        if (_handler == handler)
            _handler = null;
    }

    [Handler]
    public void OnClickBack()
    {
        RefreshVisibility();
        // Whoever presses while the screen moves in meant the one before, which may have been paid for.
        if (Handler is not { } handler || handler is WindowController { IsIntroComplete: false })
            return;
        UISounds.Play(UISounds.CLICK, usePool: true);
        handler.OnBackButton();
    }

    public void SetEnabled(bool active)
    {
        _Darkening.SafeSetActive(!active);
        if (_Button.Live() is { } button)
            button.Enabled = active;
    }

    public bool IsEnabled() => _Darkening.Live()?.Active != true;

    protected override void OnCreate() => RefreshVisibility();

    protected override void OnEnable() => ServiceLocator.Register(this);

    protected override void OnDisable() => ServiceLocator.Unregister(this);

    private void RefreshVisibility()
    {
        bool isShown = Handler != null;
        _Button.SafeSetActive(isShown);
        if (isShown && IsEnabled())
            _Button.Live()?.SetState(ButtonState.ACTIVE);
    }
}
