/*
 * Receives a player's id and two switches from the clicked row.
 */
namespace Brask.Sarvik.UI;

/// <summary>A player's profile.</summary>
public sealed class PlayerInfoController : SarvikWindowController
{
    public void Init(string userId, bool showGuildManagementControls, bool showClanButton) { }
}
