using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Puts a hero on the stage. Dragging turns the hero, a tap makes it strike.</summary>
public sealed class CharacterModelWidget
    : UIComponentBase, CanvasInputController.ICanvasDragInputListener, CanvasInputController.ICanvasPressInputListener
{
    public sealed class Config
    {
        /// <summary>The id of the hero's game data.</summary>
        public string MercenaryDataID = "";

        /// <summary>Called when the hero stands on the stage; not if its figure can't be loaded.</summary>
        public Action? LoadedCallback;

        /// <summary>The hero starts afresh when the screen comes to the front again.</summary>
        public bool SetUpActorOnReturn;

        /// <summary>The hero stands in a castle's room.</summary>
        public bool InCastle;
    }

    private const int MAX_VALUE_FOR_DRAG = 500;
    private const int MAX_ASSET_COUNT = 5;
    private const float DEGREES_PER_PIXEL = -0.1f;
    private const float TURN_EASING = 5;

    [Stored] private CanvasInputController? _CanvasInputController = null;

    /// <summary>The loaded figures by the ids of their heroes, the oldest first.</summary>
    private readonly OrderedDictionary<string, string> _assetsLoaded = [];

    private Config _config = new();
    private MercenaryData? _mercData;
    private SceneObject? _characterModel;
    private ActorFrontEndController? _actor;
    private int _request;

    /// <summary>Degrees that are still to turn.</summary>
    private float desiredYRot;

    /// <summary>Null until the hero stands on the stage.</summary>
    public SceneObject? CharacterModel => _characterModel.Live();

    public ActorFrontEndController? Actor => _actor.Live();

    public bool IsLoading { get; private set; }

    /// <summary>Replaces the hero on the stage. One that is still being loaded won't come any more.</summary>
    public void Init(Config? config)
    {
        if (config == null)
            return;
        _config = config;
        if (Gamedata.Mercenaries.GetMercenaryDataByID(config.MercenaryDataID) is not { } hero)
            return;
        _mercData = hero;
        DestroyModel();
        if (_assetsLoaded.Count >= MAX_ASSET_COUNT)
            UnloadAssets();
        _assetsLoaded[hero.ID] = hero.TemplateName;
        int request = ++_request;
        IsLoading = true;
        AssetManager.Instance?.LoadCharacterAsync(GetAssetId(hero.TemplateName), asset =>
        {
            if (Destroyed || request != _request)
            {
                ReleaseLateFigure(hero.TemplateName);
                return;
            }
            IsLoading = false;
            if (asset is SceneObject figure)
                ShowModel(figure, hero);
        }, AssetManager.AssetStorage.TEMPORARY);
    }

    /// <summary>Leaves the stage empty. A hero that is still being loaded won't come any more.</summary>
    public void Clear()
    {
        (_request, IsLoading) = (_request + 1, false);
        DestroyModel();
    }

    public void OnDrag(Vector3 delta) => desiredYRot += Math.Clamp(delta.X, -MAX_VALUE_FOR_DRAG, MAX_VALUE_FOR_DRAG) * DEGREES_PER_PIXEL;

    public void OnPress() => Actor?.OnBasicAttackClicked();

    public void OnLeave()
    {
        // The hero stays in sight behind a popup.
        if (WindowsManager.Instance?.GetTopWindowConfig() is { Layer: UILayer.POPUP or UILayer.CRITICAL })
            return;
        CharacterModel.SafeSetActive(false);
        Actor?.CleanUpAllMoves();
    }

    public void OnReturn()
    {
        if (CharacterModel is not { Active: false } model)
            return;
        model.Active = true;
        if (_config.SetUpActorOnReturn && _mercData is { } hero)
            AddActor(model, hero);
    }

    // The stage can be pressed also while nobody stands on it.
    protected override void OnCreate()
    {
        if (_CanvasInputController is { } input)
            (input.DragDelegate, input.PressDelegate) = (this, this);
    }

    protected override void OnFrame()
    {
        if (CharacterModel is not { } model)
        {
            desiredYRot = 0;
            return;
        }
        if (desiredYRot == 0)
            return;
        StageFigure.Turn(model, -desiredYRot);
        desiredYRot = Ease.Lerp(desiredYRot, 0, Clock.Delta * TURN_EASING);
    }

    protected override void OnDestroy()
    {
        DestroyModel();
        UnloadAssets();
    }

    private static string GetAssetId(string templateName) => CombatActorManager.GetCharacterPath(templateName);

    private void ShowModel(SceneObject figure, MercenaryData hero)
    {
        var stage = ServiceLocator.Get<CharacterLayoutController>();
        var model = _characterModel = figure.Copy();
        SarvikCharacterUtility.SetAwakened(model, hero.IsAwakened);
        if (stage != null)
        {
            var (place, camera) = _config.InCastle
                ? (stage.GetSiegePositionTransform()?.WorldPosition ?? default, stage.GetSiegeCameraPosition())
                : (stage.GetSinglePosition(), stage.GetSingleCameraPosition());
            StageFigure.Place(model, place, camera);
        }
        AddActor(model, hero);
        _config.LoadedCallback?.Invoke();
    }

    private void AddActor(SceneObject model, MercenaryData hero)
    {
        _actor = model.Add<ActorFrontEndController>();
        if (model.Get<CombatActorAnimator>() is not { } animator)
            return;
        _actor.Init(animator, hero);
        animator.SetIdle(CombatActorAnimator.IdleType.Frontend);
    }

    private void DestroyModel()
    {
        Actor?.ActorAnimator?.StopAllSteps();
        Actor?.CleanUpAllMoves();
        CharacterModel?.Destroy();
        (_characterModel, _actor) = (null, null);
    }

    /// <summary>The figure was still loading when the others were unloaded.</summary>
    private void ReleaseLateFigure(string template)
    {
        if (!_assetsLoaded.ContainsValue(template))
            Unload(template);
    }

    private static void Unload(string template)
    {
        if (AssetManager.Instance is { } assets && assets.GetLoadedAsset(GetAssetId(template)) != null)
            assets.UnloadAsset(GetAssetId(template));
    }

    private void UnloadAssets()
    {
        // A hero and its awakened form share a figure.
        foreach (string template in _assetsLoaded.Values.Distinct())
            Unload(template);
        _assetsLoaded.Clear();
        Engine.Assets.ReleaseUnused(inBackground: true);
    }
}
