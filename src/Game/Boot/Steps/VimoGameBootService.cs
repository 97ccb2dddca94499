/*
 * Takes the boot from platform set-up to a reachable server and the consent question. Launch
 * starts the server look-up beside the local work, which loads the offline texts, opens the core
 * bundles and plays the intro. It joins the look-up again before CheckVersion, which needs the
 * address. The sign-in component, purchases and consent come last.
 */
using System.Globalization;
using Brask.Client;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Telemetry;
using Engine;

namespace Brask;

public sealed partial class VimoGameBootService : IGameBootService
{
    private const string AttributionAppToken = "sarvik0local";
    private const string IntroVideo = "video/Brask.mp4";
    private const int BootFrameRate = 30;

    /// <summary>Installed bundles whose assets replace those of the same path in any other bundle.</summary>
    private static readonly string[] remappedBundles = ["ui_core_bundle", "fte_misc_bundle", "Scenes/sc_lvl_underworld_fte_merged_bundle"];

    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        Device.Current.StayAwake = true;
        StartOutsideServices(manager);
        // Nothing needs the server before the film has ended.
        var lookUp = App.Run(LookUpServer());
        // Must come before PlayIntro, which requires the video player that is registered here.
        SetUpPlatform(manager);
        LoadOfflineTexts();
        manager.GetOrAdd<RenderProfileManager>();
        manager.GetOrAdd<ResolutionManager>();
        yield return Wait.For(OpenCoreBundles());
        manager.GetOrAdd<GameModeManager>();
        ConnectingNotice.Prepare();
        GamedataManager.Instance!.PreloadLastTables();
        yield return PlayIntro();
        // Waits only for what is left of the look-up's ten seconds: if it began 8 seconds ago,
        // that is about 2 at most.
        yield return Wait.For(lookUp);
        // From here on there may be alerts and questions.
        manager.GetOrAdd<BackButtonEventManager>();
        // Runs before AuthenticateZorvex is added, because it may change that class's ApiUrl.
        yield return Wait.For(CheckVersion());
        manager.Add<AuthenticateZorvex>();
        InAppPurchaseManager.Initialize(null);
        yield return Wait.For(AskForConsent());
    }

    private static void StartOutsideServices(SceneObject manager)
    {
        AttributionService.Start(AttributionAppToken, environment: "production", logLevel: "info");
        MarketingServiceWrapper.RegisterDeviceId();
        FXManager.Instance.Object.Persist();
        manager.Add<TimeHelper>();
        manager.Add<TelemetryManager>();
    }

    private static void SetUpPlatform(SceneObject manager)
    {
        GlobalSettings.SetUpGlobalGameSettingsObject();
        KeyManager.Initialize(manager);
        ServiceLocator.Register(new BraskVideoPlayerManager());
        // Only a starting value: the start step combines it with the game data's fte_enabled by a
        // logical and, so that setting can turn the tutorial off but not on.
        VimoBootParams.FTEEnabled = true;
        CrashReporter.SetKey("Build Number", BuildInfo.Number.ToString(CultureInfo.InvariantCulture));
        ShaderGlobals.Set("EDITOR", false);
        ShaderGlobals.Set("RUNTIME", true);
        App.TargetFrameRate = BootFrameRate;
        PlatformHelper.Initialize();
    }

    private static void LoadOfflineTexts()
    {
        LocalizationManager.Instance!.Initialize();
        // Texts already in the scene were created before the table was loaded, so they are
        // refreshed by hand.
        Scenes.All<Localization>().ForEach(text => text.Refresh());
    }

    private static IEnumerator<Wait> OpenCoreBundles()
    {
        var assets = AssetManager.Instance!;
        yield return Wait.For(assets.LoadInstalledBundles(["shaders_bundle"]));
        LogManager.Log("[BOOT] Mounting UI Core");
        yield return Wait.For(assets.LoadInstalledBundles(remappedBundles));
        LogManager.Log("[BOOT] Remapping UI Core");
        // The filter runs after loading, so a bundle that could not be opened is passed over and
        // its assets are not remapped.
        foreach (string bundle in remappedBundles.Where(bundle => assets.GetBundle(bundle, out _)))
            assets.RegisterBundleRemaps(bundle);
    }

    /// <summary>
    /// The callback's argument is ignored: however the player reports the end of the film, the boot
    /// goes on.
    /// </summary>
    private static Wait PlayIntro() => BootWait.ForCallback(done => ServiceLocator.Require<BraskVideoPlayerManager>()
        .Play(Path.Combine(Assets.FindContentFolder()!, IntroVideo), _ => done(), absolute: true, allowSkip: false));

    /// <summary>A popup that can't be opened is offered again at the next start.</summary>
    private static IEnumerator<Wait> AskForConsent()
    {
        // The stored key is tested first, so the popup is opened only when the key is absent. If
        // Open gives null, the step ends without waiting.
        if (!Prefs.Has(LoginConsentController.CONSENT_COMPLETE)
            && WindowsManager.Open<LoginConsentController>(LoginConsentController.PATH, UILayer.POPUP) is { } popup)
            yield return BootWait.ForCallback(popup.Init);
    }
}
