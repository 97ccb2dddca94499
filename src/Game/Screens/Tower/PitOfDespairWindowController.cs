namespace Brask.Sarvik.UI;

/// <summary>The tower's main window.</summary>
public sealed class PitOfDespairWindowController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public string? LevelID;
        public bool Victory;
        public SarvikTabController.TabName DefaultTab;
    }
}
