/*
 * Member names must match the JSON text exactly, since FTEData.BlockerStatus parses them
 * case-sensitively.
 */
namespace Brask.Client.Gamedata;

public enum FteBlockerType
{
    /// <summary>
    /// Must stay the zero value, as unparsable text falls back to it.
    /// </summary>
    None = 0,
    SingleStep = 1,
    BeginMultiStep = 2,
    EndMultiStep = 3,
}
