/*
 * Binds the weapon enchantment rows to the shared table base, keyed by string.
 */
namespace Brask.Client.Gamedata;

public sealed class WeaponEnchantmentsWrapper : BaseGameData<WeaponEnchantmentsData, string>;
