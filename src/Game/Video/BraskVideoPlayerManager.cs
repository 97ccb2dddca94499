/*
 * Runs a video inside a transition mode. Play works out the file and asks the mode manager for the
 * transition, which calls back to PlayInWindow before its fade-in; there the window is loaded, set
 * up and its camera handed to the player. When the player reports its result, the window is
 * destroyed and the result passed on. Failures on the way there, and a cancelled transition, reach
 * the same callback as an error text.
 */
using Brask.Pellam;
using Brask.Pellam.Video;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Plays the intro and the videos of the content, with nothing else of the game running.</summary>
public sealed class BraskVideoPlayerManager : VideoPlayerManager
{
    private const string DOWNLOAD_FOLDER = "DLC/";
    private const string WINDOW = "UI/VideoPlayer";

    private VideoPlayerController? videoPlayer;

    public bool IsPlaying => videoPlayer.Live() != null;

    public BraskVideoPlayerManager() => RegisterVideoPlayer(new BraskEngineVideoPlayer());

    public override void Play(string videoUrl, Action<string>? callback, bool absolute, bool allowSkip)
    {
        // A relative "intro.mp4" becomes DLC/intro.mp4 under the data folder; an absolute path is
        // used as it is.
        string file = absolute ? videoUrl : Path.Combine(Device.Current.DataFolder, DOWNLOAD_FOLDER + videoUrl);
        var config = new TransitionMode.Config
        {
            OnBeforeFadeIn = () => PlayInWindow(videoUrl, file, allowSkip, callback),
            OnCancelled = () => callback?.Invoke("The video was not shown: something else took its place"),
        };
        if (GameModeManager.Instance is { } modes)
            modes.SetMode(GameModeManager.GameModeType.TransitionMode, config, forceLoad: true);
        else
            GiveUp("there is no place to show it", callback);
    }

    /// <summary>For the video that plays.</summary>
    public void AllowSkip(bool allowskip) => videoPlayer.Live()?.AllowSkip(allowskip);

    private void PlayInWindow(string videoId, string file, bool allowSkip, Action<string>? callback)
    {
        if (UIPrefabsManager.Load<VideoPlayerController>(WINDOW) is not { } window)
        {
            GiveUp($"there is no window '{WINDOW}'", callback);
            return;
        }
        // Kept so that IsPlaying and the public AllowSkip can reach the window; both go through
        // Live(), as the field isn't cleared when the window is destroyed.
        videoPlayer = window;
        // The window gets the url as the caller gave it, since that is the id it reports on a
        // skip, while the player gets the resolved path.
        window.Init(_videoPlayer!, videoId);
        window.AllowSkip(allowSkip);
        _videoPlayer!.Play(new BraskEngineVideoParameters(file, window.GetCamera()), result =>
        {
            window.Object.Destroy();
            callback?.Invoke(result);
        });
    }

    /// <summary>Reports the failure, so that the caller continues without the video.</summary>
    private static void GiveUp(string reason, Action<string>? callback)
    {
        string error = "The video can't be played: " + reason;
        LogManager.LogError(error);
        callback?.Invoke(error);
    }
}
