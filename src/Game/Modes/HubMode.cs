using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>The mode between battles. It holds the valley map and the stages of the summoning and hero views.</summary>
public sealed partial class HubMode : GameMode
{
    public const string HUB_SCENE_NAME = "sc_set_hub_merged";

    private const string AUDIO_BANK = "Hub";
    private const string RENDER_CAMERA = "Cameras/RenderCamera";
    private const string FX_HOLDER = "FX";

    private static readonly UILayer[] layersToClose =
        [UILayer.DIALOGUE, UILayer.POPUP, UILayer.OVERLAY, UILayer.SCREEN, UILayer.BATTLE, UILayer.TOPBAR];

    private static Camera? _renderCamera;

    private HubModeConfig? _config;

    /// <summary>Shows the virtual camera of the map, or that of the view in front.</summary>
    public static Camera? RenderCamera => _renderCamera.Live();

    public override IEnumerator<Wait> OnLoad()
    {
        _config = Data as HubModeConfig;
        ServiceLocator.Get<IAudioManager>()?.LoadAudioBank(AUDIO_BANK);

        yield return Wait.For(LoadScene(GetSceneId(HUB_SCENE_NAME)));
        _fxHolder = Scenes.Active.Roots.FirstOrDefault(root => root.Name == FX_HOLDER);
        yield return Wait.For(LoadScene(GetSceneId(GachaMode.SCENE_NAME), additive: true));
        Object.Add<GachaMainController>();
        yield return Wait.For(LoadScene(GetSceneId(PartyManagementMode.SCENE_NAME), additive: true));

        CreateRenderCamera();
        CreateMap();
        CameraShakeManager.Create();
        CreateTopBar();
        ApplyVolumes();
        Device.Current.StayAwake = true;

        // Callers that only want to get back to the hub pass no configuration.
        ShowHubMode(Data == null ? new() : _config, this);
    }

    public override IEnumerator<Wait> OnUnload()
    {
        ServiceLocator.Get<IAudioManager>()?.UnloadAudioBank(AUDIO_BANK);
        _windowInfo = null;
        yield break;
    }

    public override void OnReady()
    {
        if (_config is { IsTooWeakForFullAuto: true })
            GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_AUTO_LOAD_TOO_WEAK"));
        if (_config is { IsReplayDamaged: true })
            Alert.ShowGenericErrorAlert("ID_REPLAY_DAMAGED", UILayer.POPUP);
    }

    public override IEnumerator<Wait> FadeIn() => WindowsManager.FadeInAsync();

    public override IEnumerator<Wait> FadeOut()
    {
        // Its next popup would open while the screen darkens.
        StopSteps(nameof(LoginFlow));
        yield return Wait.For(WindowsManager.FadeOutAsync());
        CloseWindows();
    }

    public void CloseWindows()
    {
        // The login flow would take the closing of its popup as the cue for the next one.
        StopSteps(nameof(LoginFlow));
        foreach (var layer in layersToClose)
            WindowsManager.CloseAllOnLayer(layer);
    }

    public void StartLoginFlow() => Run(LoginFlow(), nameof(LoginFlow));

    private static string GetSceneId(string scene) => $"{scene}_Bundle/{scene}";

    private static void CreateMap()
    {
        if (UIPrefabsManager.Load(Const.HUB_CANVAS_PREFAB)?.GetInChildren<PanCamController>() is { } panCam)
            _panCamsDict[Const.HUB_CANVAS_PREFAB] = panCam;
    }

    private static void CreateRenderCamera()
    {
        _renderCamera = Engine.Assets.Installed.Load<SceneObject>(RENDER_CAMERA)?.Copy().Get<Camera>();
        if (_renderCamera == null)
            LogManager.LogError("Unable to load render camera resource.");

        // The views lie far apart, so the camera cuts from one to the next.
        _renderCamera?.Get<CameraBrain>()?.BlendTime = 0;
    }

    private static void CreateTopBar()
    {
        if (UIPrefabsManager.Load(Const.GLOBAL_TOP_BAR_PREFAB) is { } topBar)
            WindowsManager.AddToCanvas(topBar, UILayer.TOPBAR);
    }

    private static void ApplyVolumes()
    {
        if (AudioManager.Instance is not { } audio || SettingsManager.Instance?.Settings.Options is not { } options)
            return;

        audio.SetVolume(AudioManager.AudioType.MUSIC, options.musicVol);
        audio.SetVolume(AudioManager.AudioType.AMBIENCE, options.ambienceVol);
        audio.SetVolume(AudioManager.AudioType.SFX, options.sfxVol);
        audio.SetVolume(AudioManager.AudioType.UI, options.sfxVol);
        audio.SetVolume(AudioManager.AudioType.SFX_IMPORTANT, options.sfxVol);
    }

    private IEnumerator<Wait> LoginFlow() => new HubLoginFlow().Play();
}
