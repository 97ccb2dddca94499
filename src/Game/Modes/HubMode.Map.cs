using Brask.Pellam;
using Engine;

namespace Brask.Sarvik;

// Switching the valley map's camera, effects and lighting on and off.
public sealed partial class HubMode
{
    private static readonly Dictionary<string, PanCamController> _panCamsDict = [];

    private static PanCamController? _currentWorldPanCam;
    private static SceneObject? _fxHolder;

    public static PanCamController? WorldPanCam => _currentWorldPanCam.Live();

    /// <summary>Allows or stops panning and zooming of the valley map.</summary>
    public static void ToggleHubCam(bool on) => _panCamsDict.GetValueOrDefault(Const.HUB_CANVAS_PREFAB).Live()?.ToggleMovement(on);

    public static void ToggleFX(bool isEnabled) => _fxHolder.Live()?.Active = isEnabled;

    /// <summary>For views with a map of their own.</summary>
    internal static void AddWorldPanCam(string key, PanCamController panCam) => _panCamsDict[key] = panCam;

    public static void SetCurrentWorldPanCam(string key)
    {
        if (_panCamsDict.TryGetValue(key, out var panCam))
            _currentWorldPanCam = panCam;
        else
            LogManager.LogError("Pan Cam Dictionary does not have key: " + key);
    }

    public static void ResetLensFlares() => RenderGlobalsSelector.Instance?.GetById(HUB_SCENE_NAME)?.ResetFlareBatch();

    /// <summary>
    /// Shows a painted stage in place of the valley, which covers it until its pictures have been drawn: a hero would
    /// stand before nothing.
    /// </summary>
    /// <param name="backdrop">Draws the pictures, behind everything that the hub's camera draws.</param>
    /// <param name="turn">Turns the hub's camera to the stage.</param>
    internal static IEnumerator<Wait> ShowStage(Camera? backdrop, Action turn)
    {
        backdrop?.Enabled = true;
        yield return Wait.For(Screen.WaitForSprites());
        turn();
    }

    /// <summary>Called by the other views before they show.</summary>
    internal static void SwitchMapOff()
    {
        ToggleHubCam(false);
        ToggleFX(false);
        ResetLensFlares();
    }

    private static void SwitchMapOn()
    {
        WorldPanCam?.ToggleMovement(true);
        ToggleHubCam(true);
        ToggleFX(true);
        SetCurrentWorldPanCam(Const.HUB_CANVAS_PREFAB);
        RenderGlobalsSelector.Instance?.SetActiveGlobals(HUB_SCENE_NAME, setActiveScene: true);
    }
}
