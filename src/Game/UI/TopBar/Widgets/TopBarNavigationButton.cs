using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A top bar button that leads away from the screen. The screen may disable it, or ask the player first.</summary>
public abstract class TopBarNavigationButton : UIComponentBase
{
    [Stored] private SceneObject? _Darkening = null;
    [Stored] private ButtonBaseController? Button = null;

    /// <summary>Runs in place of opening, and decides itself whether to open.</summary>
    protected Action? BeforeAction { get; set; }

    public void SetEnabled(bool active)
    {
        _Darkening.SafeSetActive(!active);
        Button?.Enabled = active;
    }

    public bool IsEnabled() => _Darkening?.Active != true;

    [Handler]
    public void OnClick() => (BeforeAction ?? Open)();

    protected abstract void Open();
}
