/*
 * Plays a short film through the video manager and checks that the one who asked for it hears of
 * its end exactly once, whether it finishes, fails, is skipped or is replaced. The result
 * callbacks and the analytics events both write to told, so their order can be compared. Window is
 * looked up in the scenes each time, because it appears some frames after Play and goes away after
 * the end.
 */
using System.Runtime.CompilerServices;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.Video;
using Brask.Sarvik;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>The film lasts half a second.</summary>
public sealed class VideoTests : ModeTest, IAnalyticsManager
{
    private readonly BraskVideoPlayerManager videos = new();
    private readonly List<string> told = [];

    public VideoTests()
    {
        ServiceLocator.Register<IAnalyticsManager>(this);
        string downloads = Directory.CreateDirectory(Path.Combine(Device.Current.DataFolder, "DLC")).FullName;
        // The film is stored as webp while the tests ask for intro.mp4 or plain intro, so the
        // manager must find it whatever the ending asked for.
        File.Copy(FindFilm(), Path.Combine(downloads, "intro.webp"));
    }

    private static VideoPlayerController? Window => Scenes.All<VideoPlayerController>().FirstOrDefault();

    public override void Dispose()
    {
        ServiceLocator.Unregister<IAnalyticsManager>(this);
        base.Dispose();
    }

    void IAnalyticsManager.ReportEvent(AnalyticEvent analyticEvent) =>
        told.Add($"{analyticEvent.EventType} {((VideoSkip_AnalyticEvent)analyticEvent).VideoId}");

    /// <summary>
    /// An empty result means that the film ended well; a failure is told as a text with a prefix.
    /// </summary>
    [Theory]
    [InlineData("intro.mp4", false, "")]
    [InlineData("/intro.mp4", false, "")]
    [InlineData("gone.mp4", false, "VIDEO ERROR: ")]
    [InlineData("/nowhere/intro.mp4", true, "VIDEO ERROR: ")]
    public void A_video_ends_once(string file, bool absolute, string result)
    {
        videos.Play(file, told.Add, absolute, allowSkip: false);
        Until(() => Window != null || told.Count > 0);
        Until(() => told.Count > 0);
        Assert.StartsWith(result, Assert.Single(told));
        // An empty prefix matches whatever was told, so in the good cases it is the lack of errors
        // that shows a proper end.
        Assert.Equal(result.Length > 0, Errors.Count > 0);
        // Waits until the window is gone and a mode has been announced, so that a second callback
        // made while closing would be seen by the check below.
        Until(() => Ready.Count > 0 && Window == null);
        Assert.Single(told);
        Assert.False(Device.Current.StayAwake);
    }

    [Fact]
    public void A_tap_shows_the_way_out_for_a_while()
    {
        videos.Play("intro", told.Add, absolute: false, allowSkip: false);
        Until(() => Window != null);
        var skip = Window!.Object.GetInChildren<OpacityGroup>()!;
        // While skipping is not allowed, a tap leaves the button invisible. AllowSkip then changes
        // this for the film that is already running.
        Window.OnClickScreen();
        Host.Frame();
        Assert.Equal(0, skip.Alpha);

        videos.AllowSkip(true);
        Window.OnClickScreen();
        Host.Frame();
        Assert.Equal(1, skip.Alpha);
        Assert.True(Device.Current.StayAwake);

        Window.OnClickSkip();
        Until(() => told.Count == 2);
        // The event is reported before the callback, with the name given to Play, and a skipped
        // film ends with an empty result like one that was watched.
        Assert.Equal(["CLIENT_VIDEO_SKIP intro", ""], told);
    }

    [Fact]
    public void A_video_that_takes_the_place_of_another_ends_it()
    {
        videos.Play("intro", _ => told.Add("first"), absolute: false, allowSkip: false);
        Until(() => Window != null);
        videos.Play("intro", _ => told.Add("second"), absolute: false, allowSkip: false);
        Until(() => told.Count == 2);
        // The first caller is told of the end before the second film has finished.
        Assert.Equal(["first", "second"], told);
        Assert.False(Device.Current.StayAwake);
    }

    [Fact]
    public void A_video_that_is_replaced_before_it_shows_ends_too()
    {
        // Replaces the film after 0 to 7 frames to hit different moments of the window's opening;
        // 0 means before a single frame has run.
        for (int frames = 0; frames < 8; frames++)
        {
            told.Clear();
            videos.Play("intro", _ => told.Add("first"), absolute: false, allowSkip: false);
            for (int i = 0; i < frames; i++)
                Host.Frame();
            videos.Play("intro", _ => told.Add("second"), absolute: false, allowSkip: false);
            Until(() => told.Contains("second"));
            // The next round must start without a window left from this one.
            Until(() => Window == null);
            Assert.Equal(["first", "second"], told);
        }
    }

    [Fact]
    public void Without_its_window_nobody_waits_for_a_video()
    {
        // With the bundle gone the window can't be made. The callback must still come, with a text
        // that names the window, or the caller would wait forever.
        Boot.Get<AssetManager>()!.UnloadBundle("ui_core_bundle", unloadAll: false);
        videos.Play("intro", told.Add, absolute: false, allowSkip: false);
        Until(() => told.Count > 0);
        Assert.Contains("UI/VideoPlayer", Assert.Single(told));
        Assert.NotEmpty(Errors);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the film is found from the source
    /// tree and not from the folder the tests run in.
    /// </summary>
    private static string FindFilm([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../Engine.Tests/Video/five.webp");
}
