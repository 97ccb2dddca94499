/*
 * Names a help page by category, section and entry, each tied to a HelpGameDataHelper list and
 * empty by default.
 */
namespace Brask.Sarvik.UI;

/// <summary>The help page that belongs to a screen.</summary>
public sealed class OverlayHelpWidgetConfig
{
    [StringList(typeof(HelpGameDataHelper), nameof(HelpGameDataHelper.GetCategories))]
    public string Category = "";

    [StringList(typeof(HelpGameDataHelper), nameof(HelpGameDataHelper.GetSections))]
    public string Section = "";

    [StringList(typeof(HelpGameDataHelper), nameof(HelpGameDataHelper.GetEntries))]
    public string Entry = "";
}
