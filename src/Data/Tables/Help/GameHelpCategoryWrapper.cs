/*
 * Table of help categories with string keys; lookups come from BaseGameData.
 */
namespace Brask.Client.Gamedata;

public sealed class GameHelpCategoryWrapper : BaseGameData<GameHelpCategory, string>;
