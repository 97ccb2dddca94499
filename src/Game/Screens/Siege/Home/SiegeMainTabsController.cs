namespace Brask.Sarvik.UI;

/// <summary>The main window of sieges.</summary>
public sealed class SiegeMainTabsController : SarvikWindowController
{
    public void Init(bool backToCastleMainMenu) { }

    public void GoTo(object? config) { }
}
