/*
 * Closes BaseGameData over FTEData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class FTEWrapper : BaseGameData<FTEData, string>;
