/*
 * Closes BaseGameData over FtueVideoSequenceData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class FtueVideoSequenceWrapper : BaseGameData<FtueVideoSequenceData, int>;
