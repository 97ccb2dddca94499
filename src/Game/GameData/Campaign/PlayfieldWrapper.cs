/*
 * Gives BaseGameData a concrete type for SimPlayfieldModel with string, adding no members.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class PlayfieldWrapper : BaseGameData<SimPlayfieldModel, string>;
