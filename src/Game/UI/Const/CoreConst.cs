/*
 * Gives the paths of loading views, callouts and other templates, with the folders under Quann/
 * instead of Sarvik/. Several names, such as UI_DIR and GLOBAL_DIR, also exist in Const with other
 * values, so the class in front of the name decides which tree is meant.
 */
namespace Brask.Sarvik.UI;

/// <summary>Where the framework's own templates lie.</summary>
public static class CoreConst
{
    public const string UI_DIR = "Quann/";
    public const string UI_LOADING_DIR = UI_DIR + "Loading/";
    /// <summary>
    /// The same value as UI_DIR, under a name that Const does not have.
    /// </summary>
    public const string QUANN_DIR = UI_DIR;
    public const string GLOBAL_DIR = UI_DIR + "0.0_Global/";
    public const string UI_FX_DIR = UI_DIR + "FX/";
    public const string COMMON_ICONS_DIR = UI_DIR + "CommonIcons/";
    public const string FTE_DIR = UI_DIR + "FTE/";

    /// <summary>
    /// This and the next are bare names without a folder, unlike the templates below them.
    /// </summary>
    public const string MAIN_UI_TEMPLATE = "MainUI";
    public const string UI_FX_MANAGER_TEMPLATE = "UIFXManager";
    public const string GLOBAL_CALLOUT_TEMPLATE = GLOBAL_DIR + "HudTextCallout";
    public const string FTE_CALLOUT_TEMPLATE = FTE_DIR + "FTETextCallout";
    /// <summary>
    /// The complete path of one icon, not a folder to which a name is added.
    /// </summary>
    public const string TOURNAMENT_ICONS_DEFAULT = COMMON_ICONS_DIR + "Tournaments/pf_icon_tournament_info_01";

    public const string GENERIC_LOADING_TEMPLATE = UI_LOADING_DIR + "GenericLoadingView";
    public const string SERVER_LOADING_TEMPLATE = UI_LOADING_DIR + "ServerLoadingView";
    public const string UI_LOADING_TEMPLATE = UI_LOADING_DIR + "UILoadingView";
    public const string DESYNC_LOADING_TEMPLATE = UI_LOADING_DIR + "GameplayDesyncThrobber";
    public const string INVISIBLE_LOADING_TEMPLATE = UI_LOADING_DIR + "InvisibleBlocker";
    public const string DIMMER_LOADING_TEMPLATE = UI_LOADING_DIR + "DimmerBlocker";
    public const string FTE_LOADING_TEMPLATE = UI_LOADING_DIR + "FteBlocker";
    public const string IAP_LOADING_TEMPLATE = UI_LOADING_DIR + "IAPLoadingView";
    public const string GAMEPLAY_BLOCKING_THROBBER_TEMPLATE = UI_LOADING_DIR + "GameplayBlockingThrobber";
    public const string MODE_CHANGE_TEMPLATE = UI_LOADING_DIR + "ModeChange";
    public const string COMBAT_MODE_TEMPLATE = UI_LOADING_DIR + "CombatMode";
    public const string BLACK_LOADING_TEMPLATE = UI_LOADING_DIR + "BlackBlocker";
}
