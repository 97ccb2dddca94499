using Engine;

namespace Brask.Sarvik.UI;

// Closing.
public partial class WindowController
{
    private const string SCREEN_OUTRO = "screen.out";

    /// <summary>True during the outro, when clicks and closing again do nothing.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Whether it fills the view.</summary>
    public bool IsScreen => _WindowAnimator.Live()?.GetAnimationId(WindowAnimationController.WindowAnims.OUTRO) == SCREEN_OUTRO;

    /// <summary>Lets the window vanish at once when it closes.</summary>
    public void SkipOutro() => _WindowAnimator.Live()?.AutoPlay = false;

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
