using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Shows a loading window. If it can't be opened, the callbacks still run.</summary>
public class LoadingScreenService : ILoadingScreenService
{
    private LoadingScreenController? ls;
    private StepHandle? launchStep;

    public virtual void Launch(LoadingScreenParams? lsData, Action? cb) => launchStep = App.Run(LaunchSteps(lsData ?? new(), cb));

    public void Stop(Action? cb) => App.Run(StopSteps(cb));

    protected virtual void Prepare(LoadingScreenController window, LoadingScreenParams lsData)
    {
    }

    protected virtual IEnumerator<Wait> Close(LoadingScreenController window)
    {
        window.Close();
        yield break;
    }

    private IEnumerator<Wait> LaunchSteps(LoadingScreenParams lsData, Action? cb)
    {
        // Close the previous one, or it would stay forever.
        ls.Live()?.Close();
        ls = WindowsManager.Open<LoadingScreenController>(lsData.templatePath, UILayer.LOADING);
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
