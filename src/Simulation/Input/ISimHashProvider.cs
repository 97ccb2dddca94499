/*
 * Gives an object's content as one number, which containers combine by XOR.
 */
namespace Brask.Pellam.Sim;

public interface ISimHashProvider
{
    long GetSimHash();
}
