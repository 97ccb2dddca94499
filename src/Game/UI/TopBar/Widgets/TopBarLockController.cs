using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The padlock that protects a favourite hero.</summary>
public sealed class TopBarLockController : UIComponentBase
{
    public SceneObject? Locked;
    public SceneObject? Unlocked;

    private Action<bool>? onChange;
    private bool locked;

    /// <summary>Shows the state without calling back.</summary>
    public void SetLock(bool locked)
    {
        this.locked = locked;
        Locked.SafeSetActive(locked);
        Unlocked.SafeSetActive(!locked);
    }

    public void RegisterOnChange(Action<bool>? action) => onChange = action;

    [Handler]
    public void OnClick()
    {
        SetLock(!locked);
        onChange?.Invoke(locked);
    }
}
