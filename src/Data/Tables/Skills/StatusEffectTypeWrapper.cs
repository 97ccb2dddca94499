/*
 * Looks up the display data of effects by id; the result can be null.
 */
namespace Brask.Client.Gamedata;

public sealed class StatusEffectTypeWrapper : BaseGameData<StatusEffectTypeData, string>
{
    public StatusEffectTypeData? GetDataByID(string? id) => FindByPK(id);
}
