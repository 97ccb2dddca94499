/*
 * Looks up secondary stats by id; callers must handle a null result.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanSecondaryWrapper : BaseGameData<TalismanSecondaryData, string>
{
    public TalismanSecondaryData? GetTalismanSecondaryDataByID(string? id) => FindByPK(id);
}
