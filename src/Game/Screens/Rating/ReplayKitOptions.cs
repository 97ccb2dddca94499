/*
 * Keeps the camera and microphone choices as JSON in the preferences, with one cached object in
 * front of them. The first read fills the cache and a save replaces both, while the two static
 * properties look at the cache alone and never load anything.
 */
using Engine;
using Newtonsoft.Json;

namespace Brask.Pellam.UI;

/// <summary>What a screen recording includes. Nothing records on this platform.</summary>
public sealed class ReplayKitOptions
{
    public const string USER_PREF_REPLAY_KIT_OPTIONS_KEY = "USER_PREF_REPLAY_KIT_OPTIONS_KEY";

    private static ReplayKitOptions? _currentOptions;

    public bool CameraEnabled { get; set; }

    public bool MicrophoneEnabled { get; set; }

    /// <summary>False until the options have been read.</summary>
    public static bool EnableCamera => _currentOptions?.CameraEnabled == true;

    /// <inheritdoc cref="EnableCamera"/>
    public static bool EnableMicrophone => _currentOptions?.MicrophoneEnabled == true;

    /// <summary>
    /// If the JSON yields null, new options with both choices off are cached. Callers share the
    /// cached object, so a change to it shows in EnableCamera even before it is saved.
    /// </summary>
    public static ReplayKitOptions GetReplayKitOptions() =>
        _currentOptions ??= JsonConvert.DeserializeObject<ReplayKitOptions>(Prefs.GetText(USER_PREF_REPLAY_KIT_OPTIONS_KEY)) ?? new();

    public static void SaveReplayKitOptions(ReplayKitOptions options)
    {
        _currentOptions = options;
        Prefs.SetText(USER_PREF_REPLAY_KIT_OPTIONS_KEY, JsonConvert.SerializeObject(options));
        Prefs.Save();
    }

    internal static void ResetStatics() => _currentOptions = null;
}
