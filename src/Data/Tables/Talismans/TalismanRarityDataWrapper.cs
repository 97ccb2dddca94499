/*
 * Binds the talisman rarity rows to the shared table base, keyed by integer.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanRarityDataWrapper : BaseGameData<TalismanRarityData, int>;
