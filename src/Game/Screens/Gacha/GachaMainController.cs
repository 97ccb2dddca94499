/*
 * Switches the hub to its summoning stage and back, and finds the objects in the scene that a
 * reveal works on. ToggleGachaMode looks up the stage, turns its cameras on and opens the list
 * window, handing itself over; the list then calls OpenGacha once a draw is bought. While the
 * component is enabled, two events move the reveal along. If the scene has no stage its parts stay
 * null, which is why they are used with null checks throughout.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The hub's summoning view: a lamp over a dais, and the heroes who come out of it.</summary>
public sealed partial class GachaMainController : Component
{
    /// <summary>
    /// Goes from the list's Draw to OpenGacha, which keeps it until the reveal ends and adds the
    /// heroes of an overlapping draw to its drops.
    /// </summary>
    public sealed class OpenConfig
    {
        /// <summary>What the purchase gave. Drops that are no heroes are taken out.</summary>
        public ProductDropWrapper? DropWrapper;

        /// <summary>The lamp of the product.</summary>
        public string GemPrefab = "";
        /// <summary>
        /// In the tutorial the button stays hidden even if this is true.
        /// </summary>
        public bool ShowSkipButton = true;
    }

    private const string STAGE = "Gacha_Stage";
    private const float FIELD_OF_VIEW = 30;
    private const float WIDE_ASPECT = 16f / 9;

    /// <summary>Leaves room for the list beside the lamp.</summary>
    private static readonly Vector3 HUD_ENABLED_CAMERA_POSITION = new(-1.8f, 0, 0);
    private static readonly Vector3 INITIAL_CAMERA_POSITION = Vector3.Zero;

    private SceneObject? _stage;
    private TransformHelper? _gemSpawn;
    private SceneObject? _gemContainer;
    private SceneObject? _orbContainer;
    private SceneObject? _characterContainer;
    private SceneObject? _fxContainer;
    private VirtualCamera? _camera;
    private TransformHelper? _cameraMotion;
    /// <summary>
    /// Where the camera's parent stood when the stage was found. FitView counts from here, so its
    /// shift doesn't add up from frame to frame.
    /// </summary>
    private Vector3 _cameraPlace;
    private Camera? _backdropCamera;
    private GachaRaycaster? _raycaster;
    private GachaStageLight? _light;

    private GachaListController? _listController;
    private bool _inGachaMode;
    /// <summary>
    /// Set when ShowStage calls back for the first time. From then on the stage is turned on at
    /// once.
    /// </summary>
    private bool isStageDrawn;

    private GachaListController? List => _listController.Live();

    public bool InGachaMode() => _inGachaMode;

    /// <summary>Switching it off ends a reveal that is under way; the heroes are the player's all the same.</summary>
    public void ToggleGachaMode(bool active)
    {
        // Switching off twice does nothing. Switching on twice runs through, and so replaces a
        // list that is closing.
        if (!active && !_inGachaMode)
            return;
        FindStage();
        _inGachaMode = active;
        // A stage that is still being brought up must not call back and turn the cameras on after
        // the mode was switched off.
        StopSteps(nameof(HubMode.ShowStage));
        if (active && !isStageDrawn)
            Run(HubMode.ShowStage(_backdropCamera, () => TurnToStage(isStageDrawn = true)), nameof(HubMode.ShowStage));
        else
            TurnToStage(active);
        if (!active)
        {
            EndReveal();
            return;
        }

        if (List is null or { IsClosing: true })
        {
            _listController = WindowsManager.Open<GachaListController>(Const.GACHA_LIST_PREFAB, UILayer.SCREEN);
            _listController?.Init(this);
        }

        MoveCamera(HUD_ENABLED_CAMERA_POSITION);
    }

    public SceneObject? GetGemContainer() => _gemContainer;

    protected override void OnCreate() => ServiceLocator.Register(this);

    protected override void OnStart() => FindStage();

    protected override void OnEnable()
    {
        this.Listen(GameEventsConstants.ON_GACHA_SPAWN_CHARACTER, OnSpawnCharacter);
        this.Listen(GameEventsConstants.ON_GACHA_SKIP_SUMMARY_EVENT, OnShowSummary);
    }

    protected override void OnDisable()
    {
        this.StopListening(GameEventsConstants.ON_GACHA_SPAWN_CHARACTER);
        this.StopListening(GameEventsConstants.ON_GACHA_SKIP_SUMMARY_EVENT);
    }

    protected override void OnFrame()
    {
        if (_inGachaMode && HubMode.RenderCamera is { } view && _camera.Live() is { } camera)
            FitView(camera, view.Aspect);
    }

    protected override void OnDestroy()
    {
        EndReveal();
        ServiceLocator.Unregister(this);
    }

    private void TurnToStage(bool active)
    {
        _camera?.Enabled = active;
        _backdropCamera?.Enabled = active;

        // What the hub's camera would fill with its background is the painted stage.
        HubMode.RenderCamera?.Clear = active && _backdropCamera != null ? ClearMode.Depth : ClearMode.Color;
    }

    private void FindStage()
    {
        // A living stage is kept. A destroyed one is looked up again together with its parts, so
        // this may be called at any time.
        if (_stage.Live() != null)
            return;
        _stage = Scenes.Find(STAGE);
        if (_stage == null)
        {
            LogManager.LogError("Gacha_Stage missing from scene.");
            return;
        }

        _gemSpawn = Find("Gem_Spawn_Location")?.Get<TransformHelper>();
        _gemContainer = Find("Gem_Shell");
        _orbContainer = Find("Gem_Interior");
        _characterContainer = Find("Character_Spawn_Location");
        _fxContainer = Find("EC_Container");
        _camera = Find("GachaCamera")?.Get<VirtualCamera>();
        _cameraMotion = _camera?.Get<TransformHelper>();
        // The camera needs a parent in the scene: FitView shifts the parent while MoveCamera moves
        // the camera itself, so neither overwrites the other.
        _cameraPlace = _camera?.Object.Parent!.Transform.LocalPosition ?? default;
        _backdropCamera = Find("BackdropCamera")?.Get<Camera>();
        _raycaster = _stage.Get<GachaRaycaster>();
        _light = _stage.Get<GachaStageLight>();

        // Inactive objects are searched too, since parts such as the orb's container are switched
        // off between reveals.
        SceneObject? Find(string name) => _stage.FindDescendant(name, inactive: true);
    }

    /// <summary>Narrow windows show more sky, so that the lamp keeps its place beside the list and above the buttons.</summary>
    private void FitView(VirtualCamera camera, float aspect)
    {
        float slope = MathF.Tan(FIELD_OF_VIEW / 2 / Angles.DEGREES);
        // From 16:9 upwards this is 1 and the view stays at 30 degrees. At 4:3 it is 1.33, which
        // widens the vertical view to about 39 degrees and keeps the horizontal one as it was at
        // 16:9.
        float height = Math.Max(1, WIDE_ASPECT / aspect);
        camera.FieldOfView = 2 * MathF.Atan(slope * height) * Angles.DEGREES;
        var place = camera.Object.Parent!.Transform;
        // Raises the camera by what the view has gained below, so the lower edge stays put at
        // depth 0 for a level camera. At 4:3 and a depth of -10 that is 0.268 * 0.333 * 10, about
        // 0.89.
        place.LocalPosition = _cameraPlace + Vector3.UnitY * (slope * (height - 1) * -_cameraPlace.Z);
    }

    private void MoveCamera(Vector3 position) => _cameraMotion.Live()?.TranslateTo(position);
}
