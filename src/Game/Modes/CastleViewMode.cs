/*
 * Turns the hub's castle view on and off through CastleMainController. ShowCastleViewMode prepares
 * the controller, camera and render globals and leaves the party and summoning views before it
 * switches the castle on.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Sarvik;

/// <summary>The hub's castle view. Despite its name it is no game mode.</summary>
public static class CastleViewMode
{
    public enum ViewMode
    {
        Manage = 0,
        Siege = 1,
    }

    public sealed class Config
    {
        public ViewMode ViewMode;

        /// <summary>Skips the closing of windows that a repeated call begins with.</summary>
        public bool Force;
    }

    private const string RENDER_GLOBALS = "sc_set_castleview_merged";

    public static void ShowCastleViewMode(Config? config)
    {
        if (config == null)
        {
            LogManager.LogError("Castle view mode config is null.");
            return;
        }

        // Without the controller nothing has been touched yet, so the current view stays as it is.
        if (ServiceLocator.Get<CastleMainController>() is not { } castle)
            return;

        castle.Init(config.ViewMode);
        HubMode.SwitchMapOff();
        HubMode.SetCurrentWorldPanCam(Const.CASTLE_VIEW_PREFAB);
        // The castle is switched on only at the end, so being in castle mode here means that the
        // view was already showing.
        if (castle.InCastleMode() && !config.Force)
            HubMode.Unload(clearWindows: true);

        RenderGlobalsSelector.Instance?.SetActiveGlobals(RENDER_GLOBALS, setActiveScene: true);
        PartyManagementMode.Unload();
        GachaMode.Unload();
        castle.ToggleCastleMode(true);
    }

    public static void Unload() => ServiceLocator.Get<CastleMainController>()?.ToggleCastleMode(false);
}
