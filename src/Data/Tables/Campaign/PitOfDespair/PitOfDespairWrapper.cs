/*
 * Keeps the towers, each a PitOfDespairData row, under string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class PitOfDespairWrapper : BaseGameData<PitOfDespairData, string>;
