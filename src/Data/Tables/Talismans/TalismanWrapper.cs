/*
 * Looks up kinds of talisman by id; callers must handle a null result.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanWrapper : BaseGameData<TalismanData, string>
{
    public TalismanData? GetTalismanDataByID(string? id) => FindByPK(id);
}
