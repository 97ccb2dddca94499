namespace Brask.Sarvik.UI;

/// <summary>The castle that the server offers for a siege. The player draws a path through its rooms and attacks.</summary>
public sealed partial class SiegeOpponentOverviewWindowController : SarvikWindowController
{
    /// <summary>Shows the current siege.</summary>
    /// <param name="reloadMap">The castle is another one: its map is built anew, and the path is empty.</param>
    public void RefreshView(bool reloadMap) { }
}
