/*
 * Runs the story book from first fade to last: it loads the book's scene on top of the open ones,
 * starts its timeline, waits for the finish event, then fades out and deactivates the scenery.
 * StartTimeline links the two halves, since its handler sets the finished field that Play polls.
 * Nothing resets that field, so each playing needs a new instance.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.ExecutorSystem;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>One playing of the story book. It ends with the screen faded out and its scene still loaded.</summary>
public sealed class SceneTimelineSequence
{
    public const string BookIntroSceneName = "sc_lvl_cinematicbook_merged";

    private const string LayoutName = "pf_lvl_layout_cinematicbook";
    private const string TimelineId = "book";

    private bool finished;

    public IEnumerator<Wait> Play()
    {
        yield return Wait.For(WindowsManager.FadeOutAsync());
        // Runs before the load, so it reaches only the cameras that are already there; a listener
        // that the book's scene brings stays enabled.
        PrepareCameras();
        yield return Wait.For(AssetManager.Instance!.LoadSceneStep($"{BookIntroSceneName}_Bundle/{BookIntroSceneName}", additive: true));
        RenderGlobalsSelector.Instance?.SetActiveGlobals(BookIntroSceneName, false);
        if (!StartTimeline())
        {
            // The screen is still faded out here, as on the normal way out, so the caller has to
            // fade in either way.
            LogManager.LogError($"The scene {BookIntroSceneName} has no {LayoutName} with a timeline");
            yield break;
        }

        yield return Wait.For(WindowsManager.FadeInAsync());
        // Looked up before the wait; a name that isn't found gives null, which the loop at the end
        // skips.
        SceneObject?[] scenery = [Scenes.Find(LayoutName), Scenes.Find("LevelContainer"), Scenes.Find("FX")];
        yield return Wait.Until(() => finished);
        yield return Wait.For(WindowsManager.FadeOutAsync());
        foreach (var part in scenery)
            part?.Active = false;
    }

    private static void PrepareCameras()
    {
        foreach (var camera in Scenes.All<Camera>())
            camera.Get<SoundListener>()?.Enabled = false;
        SarvikCameraManager.LoadRenderCamera();
    }

    private bool StartTimeline()
    {
        if (Scenes.Find(LayoutName)?.GetInChildren<ExecutorPlayableDirector>() is not { } book
            || SarvikTimelineManager.Instance is not { } timelines
            || !timelines.PrepareTimeline(TimelineId, book.Director))
            return false;
        // Subscribed before PlayTimeline, so that a finish raised while starting is not missed,
        // which would leave Play waiting forever.
        book.OnFinish += () => finished = true;
        timelines.PlayTimeline(TimelineId, null);
        return true;
    }
}
