namespace Brask.Sarvik.UI;

/// <summary>Where the framework's own templates lie.</summary>
public static class CoreConst
{
    public const string UI_DIR = "Quann/";
    public const string UI_LOADING_DIR = UI_DIR + "Loading/";

    public const string MAIN_UI_TEMPLATE = "MainUI";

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
