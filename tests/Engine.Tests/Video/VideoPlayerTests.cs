/*
 * Plays a short film through a VideoPlayer, frame by frame, and checks when it starts, how it
 * keeps time and how it ends. The constructor puts the film into the test's folder and records
 * "prepared"; the helper Play starts a file and records the text of its ending in the same list.
 * Tests therefore read the order of events from that list after stepping frames until a condition
 * holds.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests.Video;

/// <summary>The film shows five colours, each for a tenth of a second.</summary>
public sealed class VideoPlayerTests : ContentTest
{
    private readonly VideoPlayer player;
    private readonly List<string> events = [];

    public VideoPlayerTests()
    {
        File.Copy(Beside("five.webp"), Path.Combine(Folder, "film.webp"));
        player = new SceneObject("eye").Add<Camera>().Object.Add<VideoPlayer>();
        player.Prepared.Add(() => events.Add("prepared"));
    }

    [Fact]
    public void A_video_is_prepared_once_and_ends_once_after_its_length()
    {
        // Only film.webp lies in the folder, so this passes only if the player does not insist on
        // the extension asked for.
        Play("film.mp4");
        FrameUntil(() => events.Count > 0);
        Assert.Equal(0.5f, player.Length, 0.001f);
        FrameUntil(() => player.Time > 0.45f);
        Assert.Equal(["prepared"], events);
        FrameUntil(() => !player.IsPlaying);
        // One frame beyond the end would bring a second ending to light.
        Host.Frame();
        Assert.Equal(["prepared", "Finished"], events);
    }

    [Fact]
    public void It_stands_still_while_time_does()
    {
        Play("film");
        FrameUntil(() => player.Time > 0.1f);
        float time = player.Time;
        Clock.Scale = 0;
        for (int i = 0; i < 60; i++)
            Host.Frame();
        Assert.Equal(time, player.Time);
        Clock.Scale = 1;
        FrameUntil(() => !player.IsPlaying);
        Assert.Equal(["prepared", "Finished"], events);
    }

    [Fact]
    public void The_picture_follows_the_sound_whose_source_is_given_back()
    {
        string track = Directory.GetFiles(Path.Combine(RepositoryFiles.ContentFolder, "sound/effects"), "*.ogg").First(file => new FileInfo(file).Length > 20000);
        File.Copy(track, Path.Combine(Folder, "film.ogg"));
        var sound = player.Sound = new SceneObject("speaker").Add<SoundSource>();
        (sound.Pitch, sound.Loop) = (2, true);
        Play("film");
        FrameUntil(() => sound.Time > 0.2f);
        Assert.Equal(sound.Time, player.Time, 0.04f);
        player.Object.Destroy();
        Host.Frame();
        Host.Frame();
        // The clip is taken back from the source, while the loop setting made above survives.
        Assert.Equal((null, true), (sound.Clip, sound.Loop));
        Assert.Equal(["prepared", "Destroyed"], events);
    }

    [Fact]
    public void Stopping_ends_it_also_while_it_is_prepared()
    {
        Play("film");
        player.Stop();
        // Stop reports nothing by itself; the ending arrives with the next frame, and "prepared"
        // never comes.
        Assert.Empty(events);
        Host.Frame();
        Assert.Equal(["Stopped"], events);
    }

    [Fact]
    public void A_file_that_is_no_video_fails_with_the_reason()
    {
        Write("text.webp", "no pictures");
        // One file exists without being a picture, the other does not exist; both messages have to
        // name the file.
        foreach (string file in (string[])["text", "missing"])
        {
            var playing = Play(file);
            FrameUntil(() => playing.Done);
            Assert.Contains(file, playing.Error!.Message);
        }
        Assert.Equal(["Failed", "Failed"], events);
        Assert.Equal(2, Errors.Count);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the film is found only while the
    /// sources lie where they were built.
    /// </summary>
    private static string Beside(string file, [CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, file);

    private Operation Play(string file)
    {
        var playing = player.Play(Path.Combine(Folder, file));
        playing.Then(ending => events.Add(ending.ToString()));
        return playing;
    }
}
