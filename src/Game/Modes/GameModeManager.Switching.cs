using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

// One change of the mode, from the dark picture to the new place. However it goes, the player is not left in the dark.
public sealed partial class GameModeManager
{
    private const string TEMPLATE_FOLDER = "GameMode/";

    private SceneObject? currentGameMode;
    private bool isBusy;
    private bool hasFailed;

    // Of the change under way. Later requests choose views of their own.
    private LoadingViewType shownView;
    private bool needsView;

    private void StartSetMode(GameModeType gt, object? data, bool forceLoad, LoadingViewType viewType)
    {
        if (isBusy && !forceLoad)
        {
            HideUnlessNeeded(viewType);
            // The running change is past its dark part and will not undo what this request darkened.
            if (!needsView)
                Run(ShowAgain(viewType));
            return;
        }
        if (FindTemplate(gt) is not { } template)
        {
            LogManager.LogError("Problem finding game mode " + gt);
            CallOff(data);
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
        (isBusy, hasFailed, shownView, needsView) = (true, false, viewType, true);
        (CurrentModeType, CurrentModeData) = (gt, data);
        Run(SwitchMode(gt, template, data, forceLoad)).Then(ending =>
        {
            if (ending == Ending.Failed)
                GiveUp();
            if (ending != Ending.Finished)
                CallOff(data);
        });
    }

    private IEnumerator<Wait> SwitchMode(GameModeType modeType, SceneObject g, object? data, bool forceLoad)
    {
        PauseDownloads(true);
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
                ServiceLocator.Get<IFXManager>()?.ClearCachedEvents();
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

        if (ServiceLocator.Get<IRenderProfileManager>()?.ActiveProfile is { } profile)
        {
            profile.SetupEveryCamera();
            profile.SetupScene();
        }
        PauseDownloads(false);
        needsView = false;
        WindowsManager.HideLoading(shownView);
        yield return WaitFor(mode.FadeIn());
        if (hasFailed)
            WindowsManager.FadeIn(null);

        // The mode may send the player on at once.
        isBusy = false;
        yield return WaitFor(TellReady(mode));
        yield return WaitForMemory();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GAME_MODE_READY, modeType);
    }

    private static IEnumerator<Wait> TellReady(GameMode mode)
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

    /// <summary>Runs a mode's step, which ends with the change. One that fails is logged, and the change goes on.</summary>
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

    /// <summary>Frees what nothing uses any more. That collects all memory, too.</summary>
    private static Wait WaitForMemory()
    {
        ServiceLocator.Get<IAsyncImageLoaderManager>()?.ClearDLC();
        return Wait.For(Engine.Assets.ReleaseUnused());
    }

    private static void PauseDownloads(bool pause) =>
        ServiceLocator.Get<IRenderProfileManager>()?.ActiveProfile?.EnableFastAsync(pause);

    /// <summary>Whoever waits for the place hears that it won't come, once the change that took over is under way.</summary>
    private void CallOff(object? data) => App.Post(() =>
    {
        bool servesAgain = isBusy && data == CurrentModeData;
        if (!servesAgain)
            (data as TransitionMode.Config)?.CallOff();
    });

    private void GiveUp()
    {
        (isBusy, needsView) = (false, false);
        PauseDownloads(false);
        Run(ShowAgain(shownView));
    }

    private IEnumerator<Wait> ShowAgain(LoadingViewType viewType)
    {
        // While the fader tells that it is dark, it can't be cleared yet.
        yield return Wait.Frame;
        if (needsView)
        {
            HideUnlessNeeded(viewType);
            yield break;
        }
        WindowsManager.HideLoading(viewType);
        WindowsManager.FadeIn(null);
    }

    /// <summary>The change that goes on may show the same view.</summary>
    private void HideUnlessNeeded(LoadingViewType viewType)
    {
        if (!needsView || viewType != shownView)
            WindowsManager.HideLoading(viewType);
    }
}
