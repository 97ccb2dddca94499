using System.Numerics;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Owns the cameras of a battle: the render camera that draws, the virtual game camera that frames the party, and the
/// target group that it follows.
/// </summary>
public sealed partial class SarvikCameraManager : GameManager, ISimEventListener
{
    public const int GameCameraPriority = 10;
    public const string CameraResourceDir = "Cameras/";
    public const string GameCameraName = "GameCamera";
    public const string RenderCameraName = "RenderCamera";
    public const string TargetGroupName = "TargetGroup";

    private static WeakReference<SarvikCameraManager>? instance;
    private static Camera? renderCamera;

    /// <summary>The game camera's Euler angles; x is the pitch.</summary>
    public Vector3 gameCamStart;

    public SarvikCameraTargetGroupData targetGroupData = new();
    public RenderGlobalsDefaultLightSetup? RenderGlobalsDefaultLightsData;

    private CombatGameManager combatGameManager = null!;
    private SarvikCameraTargetGroup sarvikTargetGroup = null!;

    public static SarvikCameraManager? Instance => instance.Live();

    public static Camera? RenderCam => renderCamera.Live();

    /// <summary>Null until <see cref="Init"/>, like the game camera and the target group.</summary>
    public CameraBrain? CinemaBrain { get; private set; }

    public VirtualCamera? GameCamera { get; private set; }

    public TargetGroup? TargetGroup { get; private set; }

    public CameraEvents? CamEvents => RenderCam?.GetOrAdd<CameraEvents>();

    /// <summary>False while a cinematic's camera is shown.</summary>
    public bool IsGameCameraLive => CinemaBrain?.Live == GameCamera;

    /// <summary>Creates the render camera unless it exists. Also works outside battles.</summary>
    public static Camera LoadRenderCamera()
    {
        if (RenderCam is { } existing)
            return existing;

        var camera = renderCamera = LoadTemplate<Camera>(RenderCameraName, null);
        camera.Background = Palette.Get("dusk");
        camera.Object.Add<CameraTriggerManager>();
        RenderCameraEffects.AddTo(camera);
        return camera;
    }

    /// <summary>The position on the UI canvas at which a world point appears.</summary>
    public static Vector2 WorldToUIRect(Vector3 point) => Instance != null && RenderCam is { } camera
        ? WindowsManager.ScreenPointToUIRect(camera.WorldToScreen(point))
        : new(point.X, point.Y);

    /// <summary>The point in the UI's world space at which a world point appears.</summary>
    public static Vector3 WorldToUIScreen(Vector3 point) => Instance != null && RenderCam is { } camera
        ? WindowsManager.UIScreenToWorldPoint(camera.WorldToScreen(point) with { Z = 0 })
        : point;

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        combatGameManager = gameManager;
        gameManager.OnGameManagersCreated += StartFollowing;
        LoadCameras();
        CameraShakeManager.Create();
        sarvikTargetGroup = GetOrAdd<SarvikCameraTargetGroup>();
        originalCameraDampening = framingTransposer?.Damping ?? Vector3.Zero;
        StoreCameraValues();
        CinemaBrain = FindSceneBrain();
        SetLookAhead(false);
        yield return Wait.Frame;
    }

    public void OnBossIntro(bool isEnd) => sarvikTargetGroup.OnBossIntro(isEnd);

    internal static CameraBrain? FindSceneBrain() => Camera.Main?.Get<CameraBrain>() ?? Scenes.All<CameraBrain>().FirstOrDefault();

    protected override void OnCreate() => instance = new(this);

    private static T LoadTemplate<T>(string name, SceneObject? parent) where T : Component
    {
        var component = Assets.Installed.Load<SceneObject>(CameraResourceDir + name)?.Copy(parent, Vector3.Zero, Quaternion.Identity).Get<T>()
            ?? throw new InvalidOperationException($"The template '{CameraResourceDir}{name}' is missing or has no {typeof(T).Name}");
        component.Object.Name = name;
        return component;
    }

    private void LoadCameras()
    {
        LoadRenderCamera().Object.SetParent(Object, keepWorld: true);
        TargetGroup = LoadTemplate<TargetGroup>(TargetGroupName, Object);
        GameCamera = LoadTemplate<VirtualCamera>(GameCameraName, Object);
        GameCamera.Follow = TargetGroup.Transform;
        framingTransposer = GameCamera.Get<FramingBody>();
    }
}
