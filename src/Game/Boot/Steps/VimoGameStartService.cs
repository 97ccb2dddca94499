using Brask.Client;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.AudioManager.AudioType;

namespace Brask;

public sealed class VimoGameStartService : IGameStartService
{
    private static readonly string[] characterSoundGroups = ["runa", "izar", "fenn", "bodil", "eskil", "halvard", "maren", "pelle", "sunniva", "tove"];

    /// <summary>What every game mode needs. They are installed, never downloaded.</summary>
    private static readonly string[] startBundles =
    [
        "audio_bundle", "fx_bundle", "cinematics_bundle", "weapons_bundle", "fte_misc_bundle", "skills_bundle", "firstresponder_bundle",
        .. characterSoundGroups.Select(group => $"audioevent_{group}_bundle"), "audioevent_generic_bundle",
    ];

    /// <summary>Opens the bundles of all modes and starts the sound with the player's volumes.</summary>
    public static IEnumerator<Wait> PrepareModes(SceneObject manager)
    {
        yield return Wait.For(AssetManager.Instance!.LoadInstalledBundles(startBundles));
        var audio = manager.GetOrAdd<AudioManager>();
        yield return Wait.Frame;
        audio.LoadAudioBank("UI");
        ApplyVolumes(audio);
    }

    /// <summary>Starts the tutorial for a player who has not done its opening, else the hub.</summary>
    public static void StartMainGameMode()
    {
        SettingsManager.Instance?.CheckAutoSkipFte();
        FtueManager.Init();
        if (!FtueManager.CheckAndStartSequence("fte_start", isPrefix: true))
            EnterHub();
    }

    /// <summary>For developers. The test's component belongs to the developer tools, so it is reached by messages.</summary>
    public static void LaunchSmokeTest()
    {
        var test = Assets.Installed.Load<SceneObject>("SimTest")?.Copy();
        test?.Send("SetupSmokeTest");
        if (!VimoBootParams.FTEEnabled)
            test?.Send("ChangeModeCombat");
    }

    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        GC.Collect();
        yield return Wait.For(PrepareModes(manager));
        // The mode manager drops requests while it is switching, as it may still be after a restart.
        while (GameModeManager.Instance!.IsSwitching || ClientErrorManager.FatalErrorActive)
            yield return Wait.Frame;

        VimoBootParams.FTEEnabled &= GameConstants.Table!.GetBoolConstant("fte_enabled", true);
        if (VimoBootParams.FTEEnabled)
            StartMainGameMode();
        else
            EnterHub();
    }

    /// <summary>A joined server's downloads can arrive whole and still lack the screens. The player would stand in the dark.</summary>
    private static void EnterHub()
    {
        if (UIPrefabsManager.Load(Const.MAIN_HUB_PREFAB, instantiate: false) != null)
        {
            GameModeManager.Instance!.SetMode(GameModeManager.GameModeType.HubMode, new HubMode.HubModeConfig { IsLogin = true });
            return;
        }
        DLCManager.DeleteDownloads();
        ClientErrorManager.HandleFatalError("ID_ERROR_INVALID_GD_HASH");
    }

    private static void ApplyVolumes(AudioManager audio)
    {
        var options = SettingsManager.Instance!.Settings.Options;
        audio.SetVolume(MUSIC, options.musicVol);
        audio.SetVolume(AMBIENCE, options.ambienceVol);
        audio.SetVolume(AMBIENCEFX, options.ambienceVol);
        foreach (var type in (AudioManager.AudioType[])[SFX, SFX_IMPORTANT, AudioManager.AudioType.UI, CHARACTER, CHARACTER_IMPORTANT])
            audio.SetVolume(type, options.sfxVol);
    }
}
