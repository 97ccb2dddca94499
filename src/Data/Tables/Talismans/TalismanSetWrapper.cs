/*
 * Looks up talisman sets by id; callers must handle a null result.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanSetWrapper : BaseGameData<TalismanSetData, string>
{
    public TalismanSetData? GetTalismanSetDataByID(string? id) => FindByPK(id);
}
