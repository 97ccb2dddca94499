namespace Brask.Sarvik.UI;

/// <summary>The overview of the player's castle.</summary>
public sealed class CastleOverviewWindowController : SarvikWindowController
{
    public void Init(bool backToCastleMainMenu) { }

    public void GoToRoom(object? config) { }
}
