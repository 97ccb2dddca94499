using Engine;

namespace Brask.Sarvik.UI;

// How a window goes.
public partial class WindowController
{
    /// <summary>On its way out. Until it is gone the player can press its buttons, but nothing happens a second time.</summary>
    public bool IsClosing { get; private set; }

    [Handler]
    public virtual void Close() => InternalClose(null);

    public virtual void Close(Action<WindowController>? onComplete) => InternalClose(onComplete);

    private void InternalClose(Action<WindowController>? onComplete)
    {
        if (IsClosing)
            return;
        IsClosing = true;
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
            // One that its owner takes away may be shown and closed again.
            IsClosing = _windowsManager.Live()?.CloseWindow(this) == true;
        }
    }
}
