using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

// One mode switch, from the fade-out to the new mode. Whatever happens, the screen fades in again.
public sealed partial class GameModeManager
{
    private const string TEMPLATE_FOLDER = "GameMode/";

    private SceneObject? currentGameMode;
    private bool isBusy;
    private bool hasFailed;

    // The loading view of the running switch. Later requests choose their own.
    private LoadingViewType shownView;
    private bool needsView;

    private void StartSetMode(GameModeType gt, object? data, bool forceLoad, LoadingViewType viewType)
    {
        if (isBusy && !forceLoad)
        {
            NotifyCancelled(data);
            HideUnlessNeeded(viewType);
            // The running change is past its dark part and will not undo what this request darkened.
            if (!needsView)
                Run(ShowAgain(viewType));
            return;
        }
        if (FindTemplate(gt) is not { } template)
        {
            LogManager.LogError("Problem finding game mode " + gt);
            NotifyCancelled(data);
            if (isBusy)
                HideUnlessNeeded(viewType);
            else
                Run(ShowAgain(viewType));
            return;
        }
        if (isBusy)
        {
            StopAllSteps();
            if (shownView != viewType)
                WindowsManager.HideLoading(shownView);
        }
        isBusy = true;
        hasFailed = false;
        shownView = viewType;
        needsView = true;
        (CurrentModeType, CurrentModeData) = (gt, data);
        Run(SwitchMode(gt, template, data, forceLoad)).Then(ending =>
        {
            if (ending == Ending.Failed)
                GiveUp();
            if (ending != Ending.Finished)
                NotifyCancelled(data);
        });
    }

    private IEnumerator<Wait> SwitchMode(GameModeType modeType, SceneObject g, object? data, bool forceLoad)
    {
        HurryLoading(true);
        if (GameModeObject is { } left)
        {
            if (left.Get<GameMode>() is not { } old)
            {
                LogManager.LogError("No GameMode on object? This is bad..");
            }
            else if (!forceLoad && left.Name == g.Name)
            {
                GiveUp();
                yield break;
            }
            else
            {
                yield return WaitFor(old.FadeOut());
                FXManager.Existing?.ClearCachedEvents();
                yield return WaitFor(old.OnUnload());
                left.DestroyNow();
                currentGameMode = null;
            }
        }

        var mode = MakeMode(g, data);
        yield return WaitFor(mode.FadeOut());
        AssetManager.Instance?.PurgeAssets();
        yield return WaitForMemory();
        yield return WaitFor(mode.OnLoad());

        if (RenderProfileManager.GetActiveProfile() is { } profile)
        {
            profile.SetupEveryCamera();
            profile.SetupScene();
        }
        yield return Wait.For(Screen.WaitForSprites());
        // What loading has made is collected for the first time, which takes longest. The mode's first frames needn't wait for it.
        GC.Collect(1);
        HurryLoading(false);
        needsView = false;
        WindowsManager.HideLoading(shownView);
        yield return WaitFor(mode.FadeIn());
        if (hasFailed)
            WindowsManager.FadeIn(null);

        // The mode may request another switch immediately.
        isBusy = false;
        yield return WaitFor(NotifyReady(mode));
        // The mode is on screen by now, where a blocking collection would show as a stutter.
        yield return WaitForMemory(inBackground: true);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GAME_MODE_READY, modeType);
    }

    private static IEnumerator<Wait> NotifyReady(GameMode mode)
    {
        mode.OnReady();
        yield break;
    }

    private GameMode MakeMode(SceneObject template, object? data)
    {
        currentGameMode = template.Copy();
        currentGameMode.Name = template.Name;
        currentGameMode.Persist();
        var mode = currentGameMode.Get<GameMode>()!;
        mode.Data = data;
        return mode;
    }

    private static SceneObject? FindTemplate(GameModeType gt)
    {
        string id = TEMPLATE_FOLDER + gt;
        var template = Engine.Assets.Installed.Contains(id) ? Engine.Assets.Installed.Load<SceneObject>(id) : null;
        return template?.Get<GameMode>() != null ? template : null;
    }

    /// <summary>Runs a mode's step, which ends with the switch. A failure is logged and the switch continues.</summary>
    private Wait WaitFor(IEnumerator<Wait> step)
    {
        var ended = new TaskCompletionSource();
        Run(step).Then(ending =>
        {
            hasFailed |= ending == Ending.Failed;
            ended.SetResult();
        });
        return Wait.For(ended.Task);
    }

    /// <summary>Releases unused assets, which also runs a full garbage collection.</summary>
    private static Wait WaitForMemory(bool inBackground = false)
    {
        ServiceLocator.Get<IAsyncImageLoaderManager>()?.ClearDLC();
        return Wait.For(Engine.Assets.ReleaseUnused(inBackground));
    }

    /// <summary>While the screen is dark, loading comes first: background downloads pause, and frames don't wait for their time.</summary>
    private static void HurryLoading(bool on)
    {
        RenderProfileManager.GetActiveProfile()?.EnableFastAsync(on);
        App.FrameRateUncapped = on;
    }

    /// <summary>Tells the requester that its switch was cancelled, once the switch that replaced it has started.</summary>
    private void NotifyCancelled(object? data) => App.Post(() =>
    {
        bool servesAgain = isBusy && data == CurrentModeData;
        if (!servesAgain)
            (data as TransitionMode.Config)?.Cancel();
    });

    private void GiveUp()
    {
        (isBusy, needsView) = (false, false);
        HurryLoading(false);
        Run(ShowAgain(shownView));
    }

    private IEnumerator<Wait> ShowAgain(LoadingViewType viewType)
    {
        // The fader can't fade in from inside its own fade-out callback.
        yield return Wait.Frame;
        if (needsView)
        {
            HideUnlessNeeded(viewType);
            yield break;
        }
        WindowsManager.HideLoading(viewType);
        WindowsManager.FadeIn(null);
    }

    /// <summary>Hides the view unless the continuing switch uses it too.</summary>
    private void HideUnlessNeeded(LoadingViewType viewType)
    {
        if (!needsView || viewType != shownView)
            WindowsManager.HideLoading(viewType);
    }
}
