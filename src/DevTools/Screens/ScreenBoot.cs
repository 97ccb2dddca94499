using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Starts as much of the game as a screen needs to open alone, for <c>--screen</c>, <c>--gallery</c> and tests.</summary>
public static class ScreenBoot
{
    /// <summary>Installs the content and makes the object that carries the managers.</summary>
    public static SceneObject CreateBootObject()
    {
        JsonConfig.Initialize();
        GameContent.Install();
        GameClasses.Add(typeof(ScreenBoot).Assembly);
        var boot = new SceneObject("Boot");
        boot.Persist();
        return boot;
    }

    /// <summary>Starts the game without a server and a player.</summary>
    /// <returns>The object that carries the managers, for further ones.</returns>
    public static SceneObject StartOffline()
    {
        var boot = CreateBootObject();
        AddOfflineServices(boot);
        return boot;
    }

    /// <param name="player">A prepared player of the local server. Null starts no server, and finishes inside the call.</param>
    /// <param name="inHub">The signed-in player also enters the hub mode.</param>
    public static IEnumerator<Wait> Run(SceneObject boot, string? player, string language, bool inHub = true)
    {
        if (player == null)
        {
            AddOfflineServices(boot, language);
            yield break;
        }
        yield return Wait.For(PreparedSession.SignIn(boot, player, language));
        if (inHub)
            yield return Wait.For(boot.Get<PreparedSession>()!.EnterHub());
    }

    /// <summary>Assets, game data, texts, time and the UI's own managers, straight from the build's files.</summary>
    public static void AddOfflineServices(SceneObject boot, string language = LocalizationManager.DEFAULT_LOCALE)
    {
        boot.Add<AssetManager>().LoadBundleSync(Const.UI_BUNDLE.TrimEnd('/'));
        AddScreenBundle(Const.UI_CORE_BUNDLE.TrimEnd('/'));
        boot.Add<SampleGamedata>();
        var texts = boot.Add<LocalizationManager>();
        texts.SetLocale(language);
        foreach (var row in SampleGamedata.GetTexts(language).Items)
            texts.AddEntry(row.ID, row.Text);
        var time = new TimeCultureManager();
        time.UpdateLocalWithServerTime((DateTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds);
        ServiceLocator.Register<ITimeProvider>(time);
        ServiceLocator.Register<ICultureProvider>(time);
        time.UpdateCurrentCulture();
        ServiceLocator.Register<ITooltipProvider>(new GlobalTooltipManager());
        ServiceLocator.Register(new CharacterCardContextProvider());
        boot.Add<BackButtonEventManager>();
    }

    public static void AddSound(SceneObject boot, string bank)
    {
        AssetManager.Instance!.LoadBundleSync("audio_bundle");
        (AudioManager.Instance ?? boot.Add<AudioManager>()).LoadAudioBank(bank);
    }

    /// <summary>Lets the window manager open a further bundle's screens by their paths.</summary>
    public static void AddScreenBundle(string bundle)
    {
        AssetManager.Instance!.LoadBundleSync(bundle);
        AssetManager.Instance.RegisterBundleRemaps(bundle);
    }
}
