/*
 * Closes BaseGameData over EvolutionData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class EvolutionDataWrapper : BaseGameData<EvolutionData, string>;
