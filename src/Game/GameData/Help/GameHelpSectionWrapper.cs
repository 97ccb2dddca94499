/*
 * Closes BaseGameData over GameHelpSection and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpSectionWrapper : BaseGameData<GameHelpSection, string>;
