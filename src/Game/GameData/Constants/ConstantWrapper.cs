/*
 * Closes BaseGameData over ConstantData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class ConstantWrapper : BaseGameData<ConstantData, string>;
