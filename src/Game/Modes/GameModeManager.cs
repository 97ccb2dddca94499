using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Owns the current game mode and switches between modes.</summary>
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

    /// <summary>The configuration of that mode.</summary>
    public object? CurrentModeData { get; private set; }

    /// <summary>While a switch runs, only forced requests are accepted.</summary>
    public bool IsSwitching => isBusy;

    public SceneObject? GameModeObject => currentGameMode.Live();

    /// <summary>Switches the mode behind a fade. Does nothing if that mode is already current.</summary>
    /// <param name="data">The new mode's configuration.</param>
    /// <param name="onFadedOut">Called when the screen is black.</param>
    /// <param name="forceLoad">Switches even during another switch, or to the current mode.</param>
    public void SetMode(GameModeType gt, object? data = null, Action? onFadedOut = null, bool forceLoad = false)
    {
        if (!forceLoad && CurrentModeType == gt)
        {
            NotifyCancelled(data);
            return;
        }
        var viewType = ChooseLoadingView(gt);
        if (WindowsManager.Instance == null)
        {
            StartSetMode(gt, data, forceLoad, viewType);
            return;
        }
        WindowsManager.ShowLoading(viewType, blockInput: true, alwaysShow: false);
        // Separate callbacks, so that the switch still happens if the caller's throws.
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
        // The first switch leads from the empty first screen to the film, before which no picture may flash up.
        if (CurrentModeType == GameModeType.Undefined && gt == GameModeType.TransitionMode)
            return LoadingViewType.INVISIBLE;
        bool isBattle = gt == GameModeType.CombatMode || CurrentModeType == GameModeType.CombatMode;
        return isBattle && !FtueManager.InTutorial
            ? LoadingViewType.COMBAT_MODE
            : LoadingViewType.MODE_CHANGE;
    }
}
