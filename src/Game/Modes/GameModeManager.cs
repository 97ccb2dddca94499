using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Holds the one game mode that the player is in. Nobody else changes it.</summary>
public sealed partial class GameModeManager : Component
{
    /// <summary>A mode's template has the name of its type.</summary>
    public enum GameModeType
    {
        Undefined = 0,
        ProtoMode = 1,
        TransitionMode = 2,
        HubMode = 3,
        DistrictMode = 4,
        CombatMode = 5,
    }

    private static GameModeManager? _instance;

    public static GameModeManager? Instance =>
        _instance = _instance.Live() ?? Scenes.All<GameModeManager>(inactive: true).FirstOrDefault();

    /// <summary>The mode that was asked for last. The one before may still be on the screen.</summary>
    public GameModeType CurrentModeType { get; private set; }

    /// <summary>What that mode was asked for with.</summary>
    public object? CurrentModeData { get; private set; }

    public SceneObject? GameModeObject => currentGameMode.Live();

    /// <summary>Changes the mode while the picture is dark. When the player is there already, nothing happens.</summary>
    /// <param name="data">The new mode's configuration.</param>
    /// <param name="onFadedOut">Comes when the picture is dark.</param>
    /// <param name="forceLoad">Also while another change is under way, and to the same mode afresh.</param>
    public void SetMode(GameModeType gt, object? data = null, Action? onFadedOut = null, bool forceLoad = false)
    {
        if (!forceLoad && CurrentModeType == gt)
            return;
        var viewType = ChooseLoadingView(gt);
        if (WindowsManager.Instance == null)
        {
            StartSetMode(gt, data, forceLoad, viewType);
            return;
        }
        WindowsManager.ShowLoading(viewType, blockInput: true, alwaysShow: false);
        // One by one: should the caller's fail, the change still comes.
        WindowsManager.FadeOut(onFadedOut);
        WindowsManager.FadeOut(() => StartSetMode(gt, data, forceLoad, viewType));
    }

    protected override void OnCreate()
    {
        Object.Persist();
        _instance = this;
    }

    private LoadingViewType ChooseLoadingView(GameModeType gt)
    {
        bool isBattle = gt == GameModeType.CombatMode || CurrentModeType == GameModeType.CombatMode;
        return isBattle && ServiceLocator.Get<IFtueManager>()?.InTutorial != true
            ? LoadingViewType.COMBAT_MODE
            : LoadingViewType.MODE_CHANGE;
    }
}
