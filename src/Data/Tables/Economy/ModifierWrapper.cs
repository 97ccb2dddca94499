/*
 * Types the modifier table, using string keys and the inherited lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class ModifierWrapper : BaseGameData<ModifierData, string>;
