/*
 * Closes BaseGameData over the simulation's SimWeaponData and string, adding no members.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class WeaponWrapper : BaseGameData<SimWeaponData, string>;
