/*
 * Turns the hub's summoning view on and off through GachaMainController. Entering it from
 * elsewhere sets the render globals and leaves the party view, while a repeated call only closes
 * popups.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Sarvik;

/// <summary>The hub's summoning view. Despite its name it is no game mode.</summary>
public static class GachaMode
{
    public sealed class Config;

    public const string SCENE_NAME = "sc_set_gacha_merged";

    public static void ShowGachaMode(Config? config)
    {
        if (config == null)
        {
            LogManager.LogError("Gacha mode config is null.");
            return;
        }

        if (FindController() is not { } gacha)
            return;

        HubMode.SwitchMapOff();
        // Must be asked before ToggleGachaMode below, after which a first call would look like a
        // repeated one.
        if (gacha.InGachaMode())
        {
            WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        }
        else
        {
            RenderGlobalsSelector.Instance?.SetActiveGlobals(SCENE_NAME, setActiveScene: true);
            PartyManagementMode.Unload();
        }

        gacha.ToggleGachaMode(true);
    }

    public static void Unload() => FindController()?.ToggleGachaMode(false);

    /// <summary>
    /// Logs a missing controller for both callers, which then simply do nothing.
    /// </summary>
    private static GachaMainController? FindController()
    {
        var gacha = ServiceLocator.Get<GachaMainController>();
        if (gacha == null)
            LogManager.LogError("GachaMainController is null.");
        return gacha;
    }
}
