/*
 * Gives BaseGameData a concrete type for ChapterLevelData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class ChapterLevelsWrapper : BaseGameData<ChapterLevelData, string>;
