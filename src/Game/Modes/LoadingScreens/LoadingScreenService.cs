using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Shows a loading window. If it can't be opened, the callbacks still run.</summary>
public class LoadingScreenService : ILoadingScreenService, IDisposable
{
    private WindowController? ls;
    private StepHandle? launchStep;

    public virtual void Launch(LoadingScreenParams? lsData, Action? cb) => launchStep = App.Run(LaunchSteps(lsData ?? new(), cb));

    public void Stop(Action? cb) => App.Run(StopSteps(cb));

    /// <summary>A restart replaces the service, and its successor knows nothing of this window.</summary>
    public void Dispose()
    {
        if (ls.Live() is { IsClosing: false } && !App.Quitting)
            Stop(null);
        GC.SuppressFinalize(this);
    }

    protected virtual void Prepare(WindowController window, LoadingScreenParams lsData)
    {
    }

    protected virtual IEnumerator<Wait> Close(WindowController window)
    {
        window.Close();
        yield break;
    }

    private IEnumerator<Wait> LaunchSteps(LoadingScreenParams lsData, Action? cb)
    {
        // Close the previous one, or it would stay forever.
        ls.Live()?.Close();
        ls = WindowsManager.Open<WindowController>(lsData.templatePath, UILayer.LOADING);
        if (ls != null)
            Prepare(ls, lsData);
        yield return Wait.For(WindowsManager.FadeOutAsync());
        cb?.Invoke();
    }

    private IEnumerator<Wait> StopSteps(Action? cb)
    {
        while (launchStep is { Done: false })
            yield return Wait.Frame;
        yield return Wait.For(WindowsManager.FadeInAsync());
        if (ls.Live() is { } window)
            yield return Wait.For(Close(window));
        cb?.Invoke();
    }
}
