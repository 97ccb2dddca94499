/*
 * Types the table of coliseums, using string keys and inherited lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumWrapper : BaseGameData<ColiseumData, string>;
