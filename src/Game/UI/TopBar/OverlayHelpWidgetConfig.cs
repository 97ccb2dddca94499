namespace Brask.Sarvik.UI;

/// <summary>The help page that belongs to a screen.</summary>
public sealed class OverlayHelpWidgetConfig
{
    public string Category = "";
    public string Section = "";
    public string Entry = "";
}
