/*
 * Closes BaseGameData over StatusEffectTypeData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class StatusEffectTypeWrapper : BaseGameData<StatusEffectTypeData, string>;
