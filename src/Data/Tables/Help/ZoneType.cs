/*
 * Numbers the zone layouts; data may store these numbers, so keep them.
 */
namespace Brask.Client.Gamedata;

public enum ZoneType
{
    NONE = 0,
    FIXED = 1,
    VERTICAL = 2,
    HORIZONTAL = 3,
    GRID = 4,
}
