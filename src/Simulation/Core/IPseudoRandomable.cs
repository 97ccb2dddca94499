/*
 * Lets callers draw integers without knowing which generator supplies them.
 */
namespace Brask.Simulation;

public interface IPseudoRandomable
{
    int Next(int maxValue);
}
