/*
 * Closes BaseGameData over QuestEventInfoData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class QuestEventInfoWrapper : BaseGameData<QuestEventInfoData, string>;
