using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Engine.Tests.Video;

/// <summary>The film shows five colours, each for a tenth of a second.</summary>
public sealed class VideoPlayerTests : HeadlessTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("video").FullName;
    private readonly VideoPlayer player;
    private readonly List<string> told = [];

    public VideoPlayerTests()
    {
        File.Copy(Beside("five.webp"), Path.Combine(folder, "film.webp"));
        player = new SceneObject("eye").Add<Camera>().Object.Add<VideoPlayer>();
        player.Prepared.Add(() => told.Add("prepared"));
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void A_video_is_prepared_once_and_ends_once_after_its_length()
    {
        Play("film.mp4");
        FrameUntil(() => told.Count > 0);
        Assert.Equal(0.5f, player.Length, 0.001f);
        FrameUntil(() => player.Time > 0.45f);
        Assert.Equal(["prepared"], told);
        FrameUntil(() => !player.IsPlaying);
        Host.Frame();
        Assert.Equal(["prepared", "Finished"], told);
    }

    [Fact]
    public void Its_sound_is_the_clock()
    {
        string track = Directory.GetFiles(Path.Combine(RepositoryFiles.ContentFolder, "sound/effects"), "*.ogg").First(file => new FileInfo(file).Length > 20000);
        File.Copy(track, Path.Combine(folder, "film.ogg"));
        var sound = player.Object.Add<SoundSource>();
        sound.Pitch = 2;
        Play("film");
        FrameUntil(() => sound.Time > 0.2f);
        Assert.Equal(sound.Time, player.Time, 0.04f);
        player.Object.Destroy();
        Host.Frame();
        Host.Frame();
        Assert.Equal(["prepared", "Destroyed"], told);
    }

    [Fact]
    public void Stopping_ends_it_also_while_it_is_prepared()
    {
        Play("film");
        player.Stop();
        Assert.Empty(told);
        Host.Frame();
        Assert.Equal(["Stopped"], told);
    }

    [Fact]
    public void What_is_no_video_fails_with_its_reason()
    {
        File.WriteAllText(Path.Combine(folder, "text.webp"), "no pictures");
        foreach (string file in (string[])["text", "missing"])
        {
            var playing = Play(file);
            FrameUntil(() => playing.Done);
            Assert.Contains(file, playing.Error!.Message);
        }
        Assert.Equal(["Failed", "Failed"], told);
        Assert.Equal(2, Errors.Count);
    }

    private static string Beside(string file, [CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, file);

    private Operation Play(string file)
    {
        var playing = player.Play(Path.Combine(folder, file));
        playing.Then(ending => told.Add(ending.ToString()));
        return playing;
    }

    private void FrameUntil(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition() && waited.Elapsed < TimeSpan.FromMinutes(1);)
        {
            Host.Frame();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }
}
