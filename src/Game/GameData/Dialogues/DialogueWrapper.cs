/*
 * Closes BaseGameData over DialogueData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class DialogueWrapper : BaseGameData<DialogueData, string>;
