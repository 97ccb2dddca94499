/*
 * Opens the help window at the category, section and entry held in its properties, which are read
 * at the moment of opening, so a screen must set them before the click.
 */
namespace Brask.Sarvik.UI;

/// <summary>Opens the help at the front screen's page.</summary>
public sealed class TopBarHelpButton : TopBarNavigationButton
{
    public string HelpCategory { get; set; } = "";

    public string HelpSection { get; set; } = "";

    public string HelpEntry { get; set; } = "";

    public void SetBeforeHelpScreenAction(Action? action) => BeforeAction = action;

    /// <summary>
    /// Skips the before action, so that action can call this to go on.
    /// </summary>
    public void OpenHelpScreen() => Open();

    protected override void Open()
    {
        WindowsManager.Open<HelpWindowController>(Const.HELP_WINDOW_PREFAB, UILayer.POPUP)
            ?.Init(new HelpWindowController.Config { SelectedCategory = HelpCategory, SelectedSection = HelpSection, SelectedEntry = HelpEntry });
    }
}
