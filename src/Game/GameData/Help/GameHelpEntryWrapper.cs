/*
 * Closes BaseGameData over GameHelpEntry and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpEntryWrapper : BaseGameData<GameHelpEntry, string>;
