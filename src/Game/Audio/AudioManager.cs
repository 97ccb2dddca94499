/*
 * Sets up the state that the manager's other methods share. OnCreate publishes the instance, then
 * Initialize loads the mixer, copies the mix and the two jukebox players, and subscribes to
 * cinematics and particle sounds. The service is registered last, so whoever gets it from the
 * locator finds it set up. From then on OnFrame clears away finished one-shot emitters, and
 * OnDestroy takes back the registration and the particle subscription.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask;

/// <summary>
/// Plays all game audio: bank sounds, single events, music and ambience, with a volume per category. It is added during
/// boot, once the audio bundle is open, and lives for the whole run.
/// </summary>
public sealed partial class AudioManager : Component, IAudioManager
{
    private const string MIXER = "BraskAudioMixer";

    // By AudioType: the mixer's groups.
    private static readonly string[] mixerVolumeTags =
        ["UI", "Ambience", "Music", "Sfx", "AmbienceFx", "SfxImportant", "CharacterImportant", "Character"];

    private static AudioManager? _instance;

    private SceneObject instanceRoot = null!;
    private SoundMixer? realMixer;
    /// <summary>
    /// Indexed by AudioType. It stays empty if the mix can't be loaded or lacks its component;
    /// GetCategory then returns null, and SetVolume only remembers the value in userVolume.
    /// </summary>
    private AudioCategory[] audioCategories = [];
    private SceneObject? musicInstance;
    private SceneObject? ambientInstance;
    private SceneObject? mixInstance;
    private AudioEmitter uiEmitter = null!;

    public static AudioManager? Instance => _instance.Live();

    /// <summary>The reference point for panning. Defaults to the sound listener.</summary>
    public SceneObject? battleListener
    {
        get => field.Live() ?? SoundListener.Current?.Object;
        set;
    }

    protected override void OnCreate()
    {
        _instance = this;
        instanceRoot = Scenes.Find("AudioInstances") ?? new SceneObject("AudioInstances");
        instanceRoot.Persist();
        Initialize();
        ServiceLocator.Register<IAudioManager>(this);
    }

    protected override void OnFrame() => ReleaseFinishedEmitter();

    protected override void OnDestroy()
    {
        ServiceLocator.Unregister<IAudioManager>(this);
        // The event is static and would otherwise keep calling this manager after its end.
        Particles.AnySounded.Remove(PlayEffectSound);
    }

    private void Initialize()
    {
        // Must come before InitializeCategories, which passes the mixer to each category.
        realMixer = Engine.Assets.Installed.Load<SoundMixer>(MIXER);
        mixInstance = Instantiate("audio_bundle/audio_mix.prefab", "Audio_Mix");
        if (mixInstance != null)
            InitializeCategories(mixInstance);
        ambientInstance = Instantiate("audio_bundle/audio_ambientplayer.prefab", "Audio_AmbientPlayer");
        musicInstance = Instantiate("audio_bundle/audio_musicplayer.prefab", "Audio_MusicPlayer");
        uiEmitter = new SceneObject("UI_AudioEmitter").Add<AudioEmitter>();
        uiEmitter.m_PlayMode = PlayMode.Breadcrumb;
        uiEmitter.Object.Persist();
        ListenToCinematics();
        Particles.AnySounded.Add(PlayEffectSound);
    }

    private void InitializeCategories(SceneObject mix)
    {
        if (mix.Get<AudioMix>() is not { } audioMix)
        {
            LogManager.LogError("AudioMix component missing!", LogChannel.AUDIO);
            return;
        }
        audioCategories = audioMix.AudioCategories;
        for (int i = 0; i < audioCategories.Length; i++)
        {
            // The position becomes the category's type, which IsSwitchedOff reads back: index 3 is
            // SFX and gets the group "Sfx". The mix must therefore list its categories in the
            // order of AudioType, and more than eight would overrun the tags.
            audioCategories[i].index = i;
            audioCategories[i].InitializeMixer(realMixer, mixerVolumeTags[i]);
        }
    }

    /// <summary>A copy that stays when the scene changes.</summary>
    private static SceneObject? Instantiate(string assetId, string name)
    {
        if (AssetManager.Instance?.LoadAsset(assetId, AssetManager.AssetStorage.PERMANENT) is not SceneObject template)
            return null;
        var copy = template.Copy();
        copy.Name = name;
        copy.Persist();
        return copy;
    }
}
