/*
 * Copies the simulation's enchantment into a new client object, so that assigning a property on
 * one leaves the other as it was.
 */
using Brask.Simulation;

namespace Brask.Client.Model;

/// <summary>The enchantment of an owned hero's weapon.</summary>
public sealed class MercenaryWeaponEnchantment : SimMercenaryWeaponEnchantment
{
    public static MercenaryWeaponEnchantment GetMercenaryWeaponEnchantmentFromSim(SimMercenaryWeaponEnchantment simEnchantment) =>
        new() { Id = simEnchantment.Id, Quality = simEnchantment.Quality, Rerolls = simEnchantment.Rerolls };
}
