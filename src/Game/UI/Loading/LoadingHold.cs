using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps a loading view up until it is disposed. See <see cref="WindowsManager.HoldLoading"/>.</summary>
public sealed class LoadingHold : IDisposable
{
    private readonly LoadingViewController? view;
    private readonly LoadingViewType type;
    private bool released;

    internal LoadingHold(LoadingViewController? view, LoadingViewType type)
    {
        (this.view, this.type) = (view, type);
        view?.HoldCount += 1;
    }

    public void Dispose()
    {
        if (released || view == null)
            return;
        released = true;
        // Somebody may have hidden this view meanwhile and shown a new one of the same type.
        if (--view.HoldCount == 0 && view.Live() != null && WindowsManager.FindLoading(type) == view)
            WindowsManager.HideLoading(type);
    }
}
