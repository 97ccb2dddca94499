using System.Numerics;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Cameras;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The hero stage: a place for one hero, places for a party and one for a castle's defender, each with a camera and a
/// backdrop of its own. It is registered in the <see cref="ServiceLocator"/> while its scene is loaded.
/// </summary>
public sealed class CharacterLayoutController : Component
{
    private const float DEFAULT_AIM_HEIGHT = 1.25f;
    private const float DefaultRadius = 0.75f;

    /// <summary>The party's places rise with the tallest hero: by this factor, and above the threshold.</summary>
    public float FactorCamHeightAdjust = 1;
    public float ThresholdCamHeightAdjust = 1.5f;

    [Stored] private VirtualCamera? _PartyCamera = null;
    [Stored] private VirtualCamera? _SingleCamera = null;
    [Stored] private VirtualCamera? _SiegeCamera = null;
    [Stored] private SceneObject? _SinglePosition = null;
    [Stored] private SceneObject? _SiegePosition = null;
    [Stored] private TargetGroup? _TargetGroup = null;
    [Stored] private TargetGroup? _SiegeTargetGroup = null;
    [Stored] private List<SceneObject> _PartyPositions = [];

    /// <summary>Draws the backdrops, behind everything that the hub's camera draws.</summary>
    [Stored] private Camera? _BackdropCamera = null;
    [Stored] private StageBackdrop? _PartyBG = null;
    [Stored] private StageBackdrop? _SingleBG = null;
    [Stored] private StageBackdrop? _SiegeBG = null;

    /// <summary>These can be shown at once.</summary>
    private readonly HashSet<StageBackdrop> drawnBackdrops = [];

    private SceneObject singleCharacterTarget = null!;
    private VirtualCamera? liveCamera;
    private StageBackdrop? liveBackdrop;
    private UIRect? heroReference;
    private float partyFieldOfView;
    private string lastSiegeBGAssetName = "";

    public void EnableSingleCamera() => Show(_SingleCamera, _SingleBG);

    public void EnablePartyCamera() => Show(_PartyCamera, _PartyBG);

    public void EnableSiegeCamera() => Show(_SiegeCamera, _SiegeBG);

    public void DisableAllCameras()
    {
        Show(null, null);
        _SiegeBG?.Sprite = null;
    }

    /// <param name="target">The hero; null aims at its place.</param>
    /// <param name="reference">Where on the screen the hero shall stand.</param>
    public void SetSingleCameraTarget(SceneObject? target, UIRect? reference) =>
        SetCameraTarget(target, reference, _SinglePosition, _TargetGroup);

    public void SetSiegeCameraTarget(SceneObject? target, UIRect? reference) =>
        SetCameraTarget(target, reference, _SiegePosition, _SiegeTargetGroup);

    public void SetPartyCameraTarget(IEnumerable<SceneObject> heroes)
    {
        var targets = heroes.Select(hero => hero.Get<CharacterCameraTarget>()).OfType<CharacterCameraTarget>().ToList();
        if (targets.Count == 0)
            return;
        float height = (targets.Max(target => target.height) - ThresholdCamHeightAdjust) * FactorCamHeightAdjust;
        foreach (var place in _PartyPositions)
            place.Transform.LocalPosition = place.Transform.LocalPosition with { Y = height };
    }

    public Vector3 GetSinglePosition() => _SinglePosition?.Transform.WorldPosition ?? default;

    public Vector3 GetSingleCameraPosition() => _SingleCamera?.Transform.WorldPosition ?? default;

    public Vector3 GetSiegeCameraPosition() => _SiegeCamera?.Transform.WorldPosition ?? default;

    public Vector3 GetPartyCameraPosition() => _PartyCamera?.Transform.WorldPosition ?? default;

    public Transform? GetPartyTransform(int index)
    {
        if (index >= 0 && index < _PartyPositions.Count)
            return _PartyPositions[index].Transform;
        LogManager.LogError("Invalid party position or index: " + index);
        return null;
    }

    public Transform? GetSiegePositionTransform() => _SiegePosition?.Transform;

    /// <summary>Puts up the backdrop of a castle room. An unknown room leaves the last one.</summary>
    public void LoadSiegeRoomBG(string roomId)
    {
        string asset = Const.UI_BUNDLE + Const.CASTLE_ROOM_BACKDROP + roomId + AssetId.TemplateExtension;
        if (asset == lastSiegeBGAssetName || AssetManager.Instance is not { } assets)
            return;
        if (assets.LoadAsset(asset, AssetManager.AssetStorage.TEMPORARY) is not { } loaded)
            return;
        if ((loaded as SceneObject)?.Get<Image>()?.Sprite is { } backdrop)
        {
            _SiegeBG?.Sprite = backdrop;
            lastSiegeBGAssetName = asset;
        }
        assets.UnloadAsset(asset);
    }

    /// <summary>Makes <see cref="LoadSiegeRoomBG"/> load even the room that it has loaded last.</summary>
    public void ClearLastBGSprite() => lastSiegeBGAssetName = "";

    protected override void OnCreate()
    {
        ServiceLocator.Register(this);
        singleCharacterTarget = new("Single character target");
        partyFieldOfView = _PartyCamera?.FieldOfView ?? 0;
        Check(_PartyCamera, "Party camera");
        Check(_SingleCamera, "Single camera");
        Check(_SiegeCamera, "Siege camera");
        Check(_SinglePosition, "Single position");
    }

    protected override void OnDestroy()
    {
        ServiceLocator.Unregister(this);
        singleCharacterTarget.Destroy();
        HubMode.RenderCamera?.Clear = ClearMode.Color;
    }

    private static void Check(object? part, string name)
    {
        if (part == null)
            LogManager.LogError(name + " reference is missing.");
    }

    // The screen's layout follows the size of the program's window.
    protected override void OnLateFrame()
    {
        if (liveCamera != null && liveCamera == _PartyCamera)
            ShowWholeParty();
        if (heroReference.Live() is not { } spot || liveCamera?.Get<FramingBody>() is not { } framing)
            return;
        // Within its screen, which begins outside the view.
        if (spot.Object.GetInParents<WindowController>()?.Rect is not { } screen)
            return;
        float x = (screen.PointToLocal(spot.PointToWorld(new Vector3(spot.Area.Center, 0))).X - screen.Area.Min.X) / screen.Size.X;
        framing.ScreenPosition = framing.ScreenPosition with { X = x };
        liveBackdrop?.MoveTo(x);
    }

    // Three heroes need the whole width, so a narrow window sees them from further away.
    private void ShowWholeParty()
    {
        float scale = _PartyBG?.ShowWholeWidth() ?? 1;
        _PartyCamera!.FieldOfView = 2 * Angles.DEGREES * MathF.Atan(MathF.Tan(partyFieldOfView / 2 / Angles.DEGREES) / scale);
    }

    private void Show(VirtualCamera? live, StageBackdrop? backdrop)
    {
        StopSteps(nameof(HubMode.ShowStage));
        if (backdrop == null || drawnBackdrops.Contains(backdrop))
        {
            TurnTo(live, backdrop);
            return;
        }
        backdrop.Object.Active = true;
        Run(HubMode.ShowStage(_BackdropCamera, () =>
        {
            // A siege's backdrop changes with the room.
            if (backdrop != _SiegeBG)
                drawnBackdrops.Add(backdrop);
            TurnTo(live, backdrop);
        }), nameof(HubMode.ShowStage));
    }

    private void TurnTo(VirtualCamera? live, StageBackdrop? backdrop)
    {
        (liveCamera, liveBackdrop) = (live, backdrop);
        foreach (var camera in (VirtualCamera?[])[_PartyCamera, _SingleCamera, _SiegeCamera])
            camera?.Enabled = camera == live;
        foreach (var picture in (StageBackdrop?[])[_PartyBG, _SingleBG, _SiegeBG])
            picture?.Object.Active = picture == backdrop;
        _BackdropCamera?.Enabled = live != null;

        // What the hub's camera would fill with its background is the backdrop's.
        HubMode.RenderCamera?.Clear = live != null && _BackdropCamera != null ? ClearMode.Depth : ClearMode.Color;
    }

    private void SetCameraTarget(SceneObject? target, UIRect? reference, SceneObject? place, TargetGroup? group)
    {
        var (point, radius) = target.Live() is { } hero
            ? GetAim(hero)
            : ((place?.Transform.WorldPosition ?? default) with { Y = DEFAULT_AIM_HEIGHT }, DefaultRadius);
        singleCharacterTarget.Transform.WorldPosition = point;
        if (group is { Targets: [var aim, ..] })
            (aim.Target, aim.Radius) = (singleCharacterTarget.Transform, radius);
        heroReference = reference;
    }

    private static (Vector3 Point, float Radius) GetAim(SceneObject hero)
    {
        if (hero.Get<CharacterCameraTarget>() is { } target)
            return (target.GetTargetPosition(), target.radius);
        var point = (hero.FindDescendant("target") ?? hero).Transform.WorldPosition;
        return (point, hero.Get<Collider>() is { Shape: ColliderShape.Sphere or ColliderShape.Capsule } body ? body.Radius : DefaultRadius);
    }
}
