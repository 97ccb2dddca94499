/*
 * Declares an empty class, so an instance carries no data.
 */
namespace Brask.Simulation;

public sealed class PlayerTalentInput;
