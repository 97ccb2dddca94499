using Engine;

namespace Brask.Sarvik.UI;

// Closing.
public partial class WindowController
{
    /// <summary>True during the outro, when clicks and closing again do nothing.</summary>
    public bool IsClosing { get; private set; }

    [Handler]
    public virtual void Close() => InternalClose(null);

    public virtual void Close(Action<WindowController>? onComplete) => InternalClose(onComplete);

    private void InternalClose(Action<WindowController>? onComplete)
    {
        if (IsClosing)
            return;
        IsClosing = true;
        Object.GetOrAdd<OpacityGroup>().Interactable = false;
        _windowsManager.Live()?.LightUpAfterPopups();
        if (_WindowAnimator.Live() is { AutoPlay: true } animator)
            animator.Play(WindowAnimationController.WindowAnims.OUTRO, () => Leave(onComplete));
        else
            Leave(onComplete);
    }

    private void Leave(Action<WindowController>? onComplete)
    {
        try
        {
            onComplete?.Invoke(this);
        }
        finally
        {
            // A window that its owner removes may be shown and closed again.
            IsClosing = _windowsManager.Live()?.CloseWindow(this) == true;
            Object.GetOrAdd<OpacityGroup>().Interactable = !IsClosing;
        }
    }
}
