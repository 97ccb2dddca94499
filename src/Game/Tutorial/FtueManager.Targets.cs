using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

// A step's targets: finding them, decorating them, and following them while screens close, move or rebuild their lists.
public sealed partial class FtueManager
{
    private const float SearchSeconds = 1;
    private const float ResizeSeconds = 0.3f;

    /// <summary>Until then, the target's screen is probably still on its way.</summary>
    private const int SearchesBeforeLog = 10;

    private double nextSearch;

    /// <summary>When the window has probably got its new shape.</summary>
    private double? resizedAt;

    /// <summary>The player has left the way that the tutorial shows.</summary>
    private static bool IsBackInHub => WindowsManager.Instance?.GetTopWindowConfig()?.winController is HubUIController { IsClosing: false };

    private void WaitForNewShape() => resizedAt = Clock.RealNow + ResizeSeconds;

    /// <summary>Keeps the decorations right while the step waits for its event.</summary>
    private void WatchTargets(FtueStep step)
    {
        if (Clock.RealNow >= resizedAt)
            FollowTargets(step);
        else if (Clock.RealNow < nextSearch)
            return;
        else if (CurrentTutorialType != FteType.LEVEL)
            CheckTargets(step);
        else if (step.HasLostTarget)
            ShowTargetsAgain(step);
    }

    /// <summary>In a window of another shape, speech and light have to move to where the targets are now.</summary>
    private void FollowTargets(FtueStep step)
    {
        resizedAt = null;
        if (!step.HasLostTarget)
            ShowTargetsAgain(step);
    }

    /// <summary>While nothing but the target can be pressed, the player must be able to press that.</summary>
    private void CheckTargets(FtueStep step)
    {
        nextSearch = Clock.RealNow + SearchSeconds;
        // What lies over the target will go.
        if (WindowsManager.GetWindowCountForLayer(UILayer.LOADING) > 0 || WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) > 0)
            return;
        bool isLost = step.HasLostTarget;
        if (!isLost && step.CanPressTargets)
            step.FailedSearches = 0;
        else if (isLost && FindMissingTargets(step.Data).Count == 0 && CanPressAll(step.Data))
            ShowTargetsAgain(step);
        else if (++step.FailedSearches < FtueStep.MaxFailedSearches)
            return;
        else if (!isLost)
            step.GiveUpTargets();
        else if (IsBackInHub)
            StartAgain();
    }

    /// <param name="step">None of its targets is missing.</param>
    private static bool CanPressAll(FTEData step)
    {
        foreach (var (path, config) in step.ComponentPaths.Zip(step.ComponentConfigs))
        {
            if (config is { Force: true, IsWorldSpace: false } && !FtueTargets.CanPress(FindComponentTransform(path)!))
                return false;
        }
        return true;
    }

    /// <summary>
    /// Decorates the targets where they are now, once none is missing. Only a decorated button announces its clicks, so the
    /// step might wait for ever without it.
    /// </summary>
    private void ShowTargetsAgain(FtueStep step)
    {
        nextSearch = Clock.RealNow + SearchSeconds;
        if (FindMissingTargets(step.Data).Count > 0)
            return;
        step.CloseSpeech();
        step.EndComponents();
        SetUpComponents(step);
    }

    /// <summary>Leads the player from the hub again, to whatever he has not done yet.</summary>
    private void StartAgain()
    {
        GiveUp();
        CheckAndStartSequence("fte_hub", isPrefix: true);
    }

    /// <summary>A player who has gone back to the hub meanwhile is led from there, which ends this step.</summary>
    private IEnumerator<Wait> WaitForTargets(FtueStep step, List<FteComponentPath> missing)
    {
        int searchesInHub = 0;
        while (missing.Count > 0)
        {
            yield return Wait.Seconds(SearchSeconds);
            missing.RemoveAll(path => !IsMissing(path));
            step.FailedSearches = missing.Count > 0 ? step.FailedSearches + 1 : 0;
            searchesInHub = IsBackInHub ? searchesInHub + 1 : 0;
            bool startsAgain = missing.Count > 0 && searchesInHub > 1 && CurrentTutorialType != FteType.LEVEL;
            if (startsAgain || step.FailedSearches == SearchesBeforeLog)
                LogMissing(missing);
            if (startsAgain)
            {
                StartAgain();
                yield break;
            }
        }
    }

    private static void SetUpComponents(FtueStep step)
    {
        var data = step.Data;
        SceneObject? firstTarget = null;
        for (int i = 0; i < data.ComponentPaths.Count; i++)
        {
            if (i >= data.ComponentConfigs.Count)
            {
                LogManager.Log($"Invalid component configs for fte id: {data.ID}, and step: {data.Sequence}");
                continue;
            }
            var target = FindComponentTransform(data.ComponentPaths[i])!;
            step.StartFtueComponent(target, data.ComponentConfigs[i]);
            firstTarget ??= target;
        }
        if (data.DialogTooltipConfig is not { } speech)
            return;
        // Nothing said in a battle may lie on the pause.
        if (firstTarget != null)
            step.OpenSpeech(speech, firstTarget.Transform, CurrentTutorialType == FteType.LEVEL ? UILayer.OVERLAY : UILayer.DIALOGUE);
        else
            LogManager.Log($"No component configs with dialog tooltip for fte id: {data.ID}, and step: {data.Sequence}");
    }

    private static List<WindowController> FindWindows(FtueStep step) =>
    [
        .. step.Data.ComponentPaths.Select(static path => FindComponentTransform(path)?.GetInParents<WindowController>())
            .Append(step.Data.CalloutText != "" ? step.Screen : null).OfType<WindowController>(),
    ];

    private static List<FteComponentPath> FindMissingTargets(FTEData step) =>
        [.. step.ComponentPaths.Take(step.ComponentConfigs.Count).Where(IsMissing)];

    private static bool IsMissing(FteComponentPath path) => FindComponentTransform(path) == null;

    private static SceneObject? FindComponentTransform(FteComponentPath path)
    {
        if (path.IndexPath != "")
            return WindowsManager.GetTransformFromIndexPath(path.IndexPath, path.ParentPath)?.Object;
        if (path.ParentPath != "")
            return Scenes.Find(path.ParentPath);
        return path.DynamicTag == "" ? null : Scenes.FindByTag(path.DynamicTag);
    }

    // Index paths log what they lack themselves.
    private static void LogMissing(List<FteComponentPath> targets)
    {
        foreach (var target in targets)
        {
            if (target.IndexPath == "")
                LogManager.Log(target.ParentPath != "" ? "Could not find parent: " + target.ParentPath : "Failed to find object with dynamic tag " + target.DynamicTag);
        }
    }
}
