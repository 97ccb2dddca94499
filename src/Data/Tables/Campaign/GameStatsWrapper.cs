/*
 * Keeps the battle statistics in a table with string keys and adds no lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class GameStatsWrapper : BaseGameData<GameStatsData, string>;
