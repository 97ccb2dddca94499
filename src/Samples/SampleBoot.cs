using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using Newtonsoft.Json;

namespace Brask.Sarvik.UI;

/// <summary>As much of the boot as a screen needs that opens alone: assets, texts and the time.</summary>
public static class SampleBoot
{
    /// <returns>The object that carries the managers, for further ones.</returns>
    public static SceneObject Start()
    {
        JsonConfig.Initialize();
        string content = SampleContent.Install();
        var boot = new SceneObject("Boot");
        boot.Persist();
        boot.Add<AssetManager>().LoadBundleSync(Const.UI_BUNDLE.TrimEnd('/'));
        SampleContent.OpenBundle();
        boot.Add<SampleGamedata>();
        var texts = boot.Add<LocalizationManager>();
        texts.Initialize();
        // From where the game data takes them: they are there without a build.
        foreach (string file in Directory.EnumerateFiles(Path.Combine(content, "gamedata/texts/en")))
            foreach (var (id, text) in JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(file))!)
                texts.AddEntry(id, text);
        var time = new TimeCultureManager();
        time.UpdateLocalWithServerTime((DateTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds);
        ServiceLocator.Register<ITimeProvider>(time);
        boot.Add<BackButtonEventManager>();
        return boot;
    }

    /// <summary>The same with one bank of the game's sounds.</summary>
    public static void StartWithSound(string bank)
    {
        var boot = Start();
        boot.Get<AssetManager>()!.LoadBundleSync("audio_bundle");
        boot.Add<AudioManager>().LoadAudioBank(bank);
    }
}
