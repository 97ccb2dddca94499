/*
 * Closes BaseGameData over RarityData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class RarityDataWrapper : BaseGameData<RarityData, int>;
