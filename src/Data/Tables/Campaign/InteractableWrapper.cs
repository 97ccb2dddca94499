/*
 * Keeps the simulation's interactables in a table with string keys.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class InteractableWrapper : BaseGameData<SimInteractableData, string>;
