/*
 * Loads the configured level, puts a copy of the district manager into it and keeps the main sound
 * types silent meanwhile. OnLoad does all the work from the configuration in Data, while unloading
 * and fading out only wait a frame.
 */
using System.Numerics;
using Brask.Sarvik.UI;
using Engine;
using static Brask.AudioManager.AudioType;

namespace Brask.Sarvik;

/// <summary>Shows one level scene with a district manager in it.</summary>
public sealed class DistrictMode : GameMode
{
    public sealed class DistrictModeConfig
    {
        public string Level = "";
        public bool SiegeMode;
        public int SiegeDistrict = -1;
    }

    public const string LEVEL = "sc_lvl_prototype_merged";

    private const string MANAGER_TEMPLATE = "DistrictManager";

    private DistrictModeConfig? _config;

    public override IEnumerator<Wait> OnLoad()
    {
        FXManager.Existing?.PurgeActiveFX();
        // Null when the mode was requested with other data or none. Then no scene is loaded.
        _config = Data as DistrictModeConfig;
        if (RenderProfileManager.GetActiveProfile()?.system_quality == "Fastest")
            App.TargetFrameRate = 30;

        // The fallback of 0 has no effect, because without an audio manager SetVolumes changes
        // nothing either.
        float volume = AudioManager.Instance?.GetVolume(SFX) ?? 0;
        SetVolumes(0, SFX, AudioManager.AudioType.UI, SFX_IMPORTANT);
        try
        {
            if (_config is { Level.Length: > 0 })
                yield return Wait.For(LoadScene($"{_config.Level}_Bundle/{_config.Level}"));
            // Must follow the scene, which replaces all others when it loads. The copy is made
            // even if no level is named.
            Engine.Assets.Installed.Load<SceneObject>(MANAGER_TEMPLATE)?.Copy(null, Vector3.Zero, Quaternion.Identity);
        }
        finally
        {
            // In a finally block, so that sound returns also when loading fails or is abandoned.
            SetVolumes(volume, SFX, AudioManager.AudioType.UI, SFX_IMPORTANT, CHARACTER_IMPORTANT, CHARACTER);
        }
    }

    public override IEnumerator<Wait> OnUnload()
    {
        yield return Wait.Frame;
    }

    public override void OnReady()
    {
    }

    public override IEnumerator<Wait> FadeIn() => WindowsManager.FadeInAsync();

    public override IEnumerator<Wait> FadeOut()
    {
        yield return Wait.Frame;
    }

    private static void SetVolumes(float volume, params ReadOnlySpan<AudioManager.AudioType> types)
    {
        foreach (var type in types)
            AudioManager.Instance?.SetVolume(type, volume);
    }
}
