/*
 * Types the coliseum bonus table, using string keys and inherited lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumBonusWrapper : BaseGameData<ColiseumBonus, string>;
