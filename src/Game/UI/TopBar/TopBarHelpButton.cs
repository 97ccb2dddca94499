namespace Brask.Sarvik.UI;

/// <summary>Opens the help at the page of the screen in front.</summary>
public sealed class TopBarHelpButton : UIComponentBase
{
    public string HelpCategory { get; set; } = "";

    public string HelpSection { get; set; } = "";

    public string HelpEntry { get; set; } = "";
}
