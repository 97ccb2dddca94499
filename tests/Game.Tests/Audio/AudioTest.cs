using Brask.Tests.Boot;
using Engine;

namespace Brask.Tests.Audio;

/// <summary>The game's own sounds, played without a device.</summary>
public abstract class AudioTest : BootTest
{
    protected AudioTest()
    {
        Assets.Install(Assets.FindContentFolder()!);
        Boot.Add<AssetManager>().LoadBundleSync("audio_bundle");
        Manager = Boot.Add<AudioManager>();
    }

    protected AudioManager Manager { get; }

    /// <summary>All sources that can be heard just now, by the names of their clips.</summary>
    protected static List<string> Heard() =>
        [.. Scenes.All<SoundSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Id.Split('/')[^1])];

    protected void Run(double seconds)
    {
        for (double passed = 0; passed < seconds - 0.025; passed += 0.05)
            Host.Frame(0.05);
    }

    protected static AudioEvent LoadEvent(string id) =>
        Assets.Load<SceneObject>($"audio_bundle/events/{id}.prefab")!.Get<AudioEvent>()!;
}
