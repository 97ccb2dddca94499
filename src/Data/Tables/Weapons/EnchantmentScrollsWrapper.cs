/*
 * Binds the enchantment scroll rows to the shared table base, keyed by string.
 */
namespace Brask.Client.Gamedata;

public sealed class EnchantmentScrollsWrapper : BaseGameData<EnchantmentScrollsData, string>;
