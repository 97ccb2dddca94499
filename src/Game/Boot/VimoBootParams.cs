namespace Brask;

/// <summary>Switches for the tutorial and for debugging, set before or during the boot.</summary>
public static class VimoBootParams
{
    public static bool FTEEnabled { get; set; }
    public static bool GodMode { get; set; }
    public static string DebugLocale { get; set; } = "";
    public static bool ReconnectMatch { get; set; } = true;
    public static bool ShowAllQuests { get; set; }
    public static bool SecondaryDownloadEnabled { get; set; } = true;
}
