/*
 * Keeps the tower's resting and clan help rules under string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class PitOfDespairHelpWrapper : BaseGameData<PitOfDespairHelpData, string>;
