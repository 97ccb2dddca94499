namespace Brask.Sarvik.UI;

/// <summary>The clan's main window.</summary>
public sealed class GuildMainController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public GuildTabsController.TabName DefaultTab;
    }
}
