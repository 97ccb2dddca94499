/*
 * Decides which render profile is in force, from the server's answer, a local guess, a forced
 * setting or the player's stored level. GetActiveProfile and GetAllProfiles are coroutines that
 * send the requests; SetupSelf, started in OnCreate, waits until both have delivered, then applies
 * the player's choice or else the active profile. It sets setupComplete last, which
 * ResolutionManager waits for. After that, each loaded scene has its details shown or hidden to
 * suit the active profile.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Fetches the render profiles from the server and applies the active one.</summary>
public sealed class RenderProfileManager : Component
{
    private const string MasterGlobalsPath = "Rendering/MasterRenderGlobals";
    private const string DetailGroupName = "Alphas";
    private const string DetailTag = "HideForPerformance";

    private static RenderProfileManager? _instance;

    /// <summary>
    /// Means that an answer came, not that the list has entries. A failed request sets it too, so
    /// SetupSelf doesn't wait forever.
    /// </summary>
    private bool hasProfileList;

    public enum GFXQualitySetting
    {
        SERVER = 0,
        HIGHEST = 1,
        LOWEST = 2,
        NUM_SETTINGS = 3,
    }

    public enum ParticleDetail
    {
        PARTICLEDETAIL_HIGH = 0,
        PARTICLEDETAIL_MEDIUM = 1,
        PARTICLEDETAIL_LOW = 2,
        PARTICLEDETAIL_IGNORE = 3,
    }

    public static RenderProfileManager? Instance => _instance.Live();

    public static GFXQualitySetting gfxQualitySetting { get; set; }

    /// <summary>The scene's group of transparent details, which cheap profiles hide.</summary>
    public static SceneObject? alphasGeoGroup { get => field.Live(); private set; }

    /// <summary>
    /// Stays at the IGNORE value until RenderProfile.SetupShaders sets it from fx_particles.
    /// </summary>
    public static ParticleDetail particleDetail { get; set; } = ParticleDetail.PARTICLEDETAIL_IGNORE;

    public static bool setupComplete { get; private set; }

    /// <summary>
    /// Setting it applies nothing; the caller must also call Apply on the profile.
    /// </summary>
    public RenderProfile? ActiveProfile { get; set; }

    /// <summary>
    /// Holds the local guess when the server names no profile, so it isn't proof of an answer.
    /// </summary>
    public RenderProfile? ServerProfile { get; private set; }

    /// <summary>Whether the player may choose another profile than the server's.</summary>
    public bool serverProfileUserEditable { get; private set; }

    /// <summary>The server's profiles, cheapest first. An index is a graphics level of the settings screen.</summary>
    public List<RenderProfile> profiles { get; private set; } = [];

    public bool lowPerformance { get; private set; }

    public static RenderProfile? GetActiveProfile() => Instance?.ActiveProfile;

    /// <summary>Asks the server which profile suits this device, and guesses one if it doesn't say.</summary>
    public IEnumerator<Wait> GetActiveProfile(Action cb)
    {
        // A forced setting skips the server and leaves ServerProfile unset, so the server can't
        // lock the choice. The profile is only stored here, not applied.
        if (gfxQualitySetting is GFXQualitySetting.HIGHEST or GFXQualitySetting.LOWEST)
        {
            ActiveProfile = gfxQualitySetting == GFXQualitySetting.HIGHEST ? new RenderProfile().Highest() : new RenderProfile().Lowest();
            cb();
            yield break;
        }
        while (ClientManager.Instance == null || ServiceLocator.Get<UserService>() == null)
            yield return Wait.Frame;
        // The coroutine ends once the request is sent; cb, not the end of the coroutine, tells
        // that ActiveProfile is ready.
        ServiceLocator.Require<UserService>().GetServerProfile(DescribeDevice(), (error, answer) =>
        {
            if (error == null && answer != null)
                serverProfileUserEditable = answer.UserEditable;
            ServerProfile = answer?.RenderProfile ?? new RenderProfile().BestGuess();
            ResetToServerProfile();
            cb();
        });
    }

    /// <summary>A failed request leaves the list empty.</summary>
    public IEnumerator<Wait> GetAllProfiles(Action cb)
    {
        profiles = [];
        ServiceLocator.Require<UserSettingsService>().GetAllRenderingProfiles((_, all) =>
        {
            // The ids start with a letter, A for the richest, so descending order puts
            // "J_Lowest_540" at index 0. Ordinal comparison also puts "A_Ultra_MSAA_Off" before
            // "A_AUltra2x", which comes last, at index 9 of ten. Stored levels are indexes into
            // this order, so another order would change what they mean.
            profiles = [.. (all ?? []).OrderByDescending(profile => profile._id, StringComparer.Ordinal)];
            hasProfileList = true;
            // A restart has just fetched the server's profile again, but the player's choice still holds.
            if (setupComplete && PlayerGFXLevel.GetProfileFromPreferences() is { } chosen)
                (ActiveProfile = chosen).Apply();
            cb();
        });
        yield break;
    }

    /// <summary>
    /// Without a server profile, the active one is kept and applied again.
    /// </summary>
    public void ResetToServerProfile() => (ActiveProfile = ServerProfile ?? ActiveProfile)?.Apply();

    /// <summary>
    /// While the server locks the choice, its profile's level is reported, whatever profile is
    /// active.
    /// </summary>
    public int GetProfileGFXLevel() => GetLevel(IsLockedByServer ? ServerProfile : ActiveProfile);

    public int GetServerProfileGFXLevel() => GetLevel(ServerProfile);

    /// <summary>An index outside the list gives the active profile.</summary>
    public RenderProfile? GetRenderProfileByIndex(int index) =>
        profiles.Count > 0 && IsLockedByServer ? ServerProfile : profiles.ElementAtOrDefault(index) ?? ActiveProfile;

    public RenderProfile? GetProfile(string id) => profiles.Find(profile => profile._id == id);

    /// <summary>Uses one profile without asking the server, for developer tools.</summary>
    public void UseOffline(RenderProfile profile)
    {
        // This and the next two lines meet both conditions that SetupSelf waits for, so a waiting
        // setup can go on without a server.
        ServerProfile = profile;
        ActiveProfile = profile;
        hasProfileList = true;
        CreateMasterGlobals();
        profile.SetQualityLevel();
        profile.Apply();
    }

    protected override void OnCreate()
    {
        _instance = this;
        EngineHost.OnReset(ResetStatics);
        Scenes.Loaded.Add(OnSceneLoaded);
        // The flag is static, so a manager created after setup doesn't run it again.
        if (!setupComplete)
            Run(SetupSelf());
    }

    protected override void OnDestroy() => Scenes.Loaded.Remove(OnSceneLoaded);

    /// <summary>
    /// False until a server profile is known, so nothing is locked before the answer.
    /// </summary>
    private bool IsLockedByServer => ServerProfile != null && !serverProfileUserEditable;

    private static void ResetStatics()
    {
        setupComplete = false;
        gfxQualitySetting = GFXQualitySetting.SERVER;
        particleDetail = ParticleDetail.PARTICLEDETAIL_IGNORE;
        (MaterialProperties.normalizeFresnelIntensity, UIPostEffectsController.dimWithFX) = (false, true);
    }

    private static DeviceConfig DescribeDevice() => new()
    {
        Model = Device.Current.Model,
        GPU = Device.Current.GpuName,
        CPU = Device.Current.Processor,
        OS = Utils.GetOperatingSystem(),
        Ram = Device.Current.MemoryMegabytes,
        Pixels = Screen.Width * Screen.Height,
    };

    private static void CreateMasterGlobals()
    {
        // Makes at most one copy, as both SetupSelf and UseOffline call this. If the asset can't
        // be loaded, nothing is created.
        if (MasterRenderGlobals.Instance == null)
            Assets.Installed.Load<SceneObject>(MasterGlobalsPath)?.Copy().Name = nameof(MasterRenderGlobals);
    }

    /// <summary>
    /// FindIndex gives -1 for a profile that isn't in the list, such as a local preset, and Max
    /// turns that into 0, the cheapest level. An empty list gives 0 as well.
    /// </summary>
    private int GetLevel(RenderProfile? wanted) => Math.Max(0, profiles.FindIndex(profile => profile._id == wanted?._id));

    private IEnumerator<Wait> SetupSelf()
    {
        // The two answers may come in either order.
        yield return Wait.Until(() => ActiveProfile != null && hasProfileList);
        // Read before the player's choice replaces the active profile, so it tells what was picked
        // for the device.
        lowPerformance = ActiveProfile!._id.Contains("_Unsupported");
        CreateMasterGlobals();
        var profile = ActiveProfile = PlayerGFXLevel.GetProfileFromPreferences() ?? ActiveProfile;
        profile.SetupShaders(RenderGlobals.GetShaderDictionary());
        profile.SetQualityLevel();
        profile.SetupVsync();
        // Must stay last: ResolutionManager reads the active profile's height as soon as this is
        // true.
        setupComplete = true;
    }

    private void OnSceneLoaded(Scene scene)
    {
        // A hidden group is no longer found, and rooms are loaded without a mode switch.
        alphasGeoGroup = Scenes.Find(DetailGroupName) ?? alphasGeoGroup;
        ActiveProfile?.SetupScene();
        // With no active profile the left side is null, which also differs from "Low", so the
        // details stay visible.
        if (ActiveProfile?.enviro_detail != "Low")
            return;
        // Each pass hides one object, and the search then no longer finds it; the loop ends only
        // because of that.
        while (Scenes.FindByTag(DetailTag) is { } detail)
            detail.Active = false;
    }

    public sealed class RenderingProfileWrapper
    {
        public List<RenderProfile> profiles { get; set; } = [];
    }
}
