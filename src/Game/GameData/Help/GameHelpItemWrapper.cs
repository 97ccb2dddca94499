/*
 * Closes BaseGameData over GameHelpItem and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpItemWrapper : BaseGameData<GameHelpItem, string>;
