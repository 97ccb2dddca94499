using Brask.Gameplay.Combat.NIS;
using Brask.Pellam;
using Brask.Sarvik.Cameras;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

// The room's scene, which is its scenery, and its layout, which holds its cinematics, triggers and camera settings.
public sealed partial class CombatDungeonManager
{
    private const string LayoutFolder = "misc_bundle/LevelLayouts/";
    private const string TutorialLayoutFolder = "fte_misc_bundle/LevelLayouts/";
    private const string LayoutPrefix = "pf_lvl_layout_";
    private const string DefaultLayout = LayoutPrefix + "default";

    private Scene? roomScene;
    private bool hasSimIntroNISDirector;

    /// <summary>For rooms whose scenes are loaded side by side: a room start shows its own and picks its lighting.</summary>
    public static bool AdditiveScenes { get; set; }

    public string CurrentSceneName { get; private set; } = "";

    public SceneObject? LayoutInstance { get => field.Live(); private set; }

    public string LoadedLayoutName => LayoutInstance?.Name ?? "";

    /// <summary>The ids under which a room's layout is looked for. The first that exists wins.</summary>
    public static IEnumerable<string> GetLayoutIds(string? layoutName, string sceneName)
    {
        if (!string.IsNullOrEmpty(layoutName))
        {
            yield return TutorialLayoutFolder + layoutName;
            yield return LayoutFolder + layoutName;
        }
        string sceneLayout = LayoutPrefix + sceneName.Replace("sc_lvl_", "").Replace("_merged", "").Replace("_bundle", "");
        yield return TutorialLayoutFolder + sceneLayout;
        yield return TutorialLayoutFolder + DefaultLayout;
        yield return LayoutFolder + DefaultLayout;
        yield return LayoutFolder + sceneLayout;
    }

    /// <summary>Loads the scene of the first room and starts its music.</summary>
    public void LoadAllScenes(CombatModeConfig config, Action callback) => Run(LoadDungeonSceneAsync()).Then(_ => callback());

    // Only one room's scene is ever loaded, so there are no others to hide.
    private IEnumerator<Wait> ShowOnlyCurrentScene()
    {
        foreach (var root in roomScene?.Roots ?? new())
            root.Active = true;
        yield return Wait.Frame;
        RenderGlobalsSelector.Instance?.SetActiveGlobals(CurrentSceneName, setActiveScene: false);
    }

    private IEnumerator<Wait> LoadDungeonSceneAsync()
    {
        CurrentSceneName = gameManager.GameConfig.ForcedScene ?? Room.RoomData.AssetName ?? "";
        Scenes.Loaded.Add(OnSceneLoaded);
        try
        {
            yield return Wait.For(AssetManager.Instance!.LoadSceneStep($"{CurrentSceneName}_Bundle/{CurrentSceneName}", additive: true));
        }
        finally
        {
            Scenes.Loaded.Remove(OnSceneLoaded);
        }
        RenderGlobalsSelector.Instance?.SetActiveGlobals(CurrentSceneName, setActiveScene: false);
        LevelInfoList.Instance?.SetMusic(CurrentSceneName);
    }

    private void OnSceneLoaded(Scene scene)
    {
        if (string.Equals(scene.Name, CurrentSceneName, StringComparison.OrdinalIgnoreCase))
            roomScene = scene;
    }

    // All of it goes before the next room loads, so that two rooms are never in memory together.
    private IEnumerator<Wait> UnloadRoom()
    {
        ClearProps();
        ClearMarkers();
        _visualCollisionPlanes.Cleanup();
        DestroyLayout();
        if (roomScene != null)
            yield return Wait.For(Scenes.Unload(roomScene));
        roomScene = null;
        AssetManager.Instance?.PurgeAssets();
        yield return Wait.For(Assets.ReleaseUnused());
    }

    private void DestroyLayout()
    {
        LayoutInstance?.Destroy();
        LayoutInstance = null;
        hasSimIntroNISDirector = false;
    }

    private void LoadLayoutPrefab(PlayfieldConfig playfield)
    {
        DestroyLayout();
        if (GetLayoutIds(playfield.LayoutAsset, CurrentSceneName).Select(BattlePreloads.TryLoad).FirstOrDefault(found => found != null) is not { } template)
        {
            LogManager.Log("[LAYOUT] CANNOT FIND LAYOUT: " + DefaultLayout);
            return;
        }
        var layout = LayoutInstance = template.Copy();
        layout.Name = template.Name;
        if (playfield.VisualTriggersDisabled)
            layout.Children.FirstOrDefault(child => child.Name.Equals("triggers", StringComparison.OrdinalIgnoreCase))?.Active = false;
        SetUpCameras(layout);
        hasSimIntroNISDirector = FindIntro(layout)?.trigger == SimNISExecutableData.TriggerType.Intro;
    }

    private static void SetUpCameras(SceneObject layout)
    {
        if (layout.Get<LayoutCameraOverride>() is { } cameraOverride)
            SarvikCameraManager.Instance?.ModifyCameraValues(cameraOverride);
        else
            SarvikCameraManager.Instance?.RestoreCameraValues();

        // Cinematics show their cameras without enabling them.
        List<VirtualCamera> cameras = [];
        layout.GetAllInChildren(cameras, inactive: true);
        cameras.ForEach(camera => camera.Enabled = false);
    }

    private static SimNISExecutableData? FindIntro(SceneObject layout) => layout.Children
        .Where(child => child.Name.StartsWith("intros", StringComparison.Ordinal))
        .Select(child => child.GetInChildren<SimNISExecutableData>())
        .FirstOrDefault(cinematic => cinematic != null);
}
