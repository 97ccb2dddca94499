/*
 * Keeps each balance and energy value in its own JSON field and derives totals and EnergyInfo
 * objects from them on demand. PVE and PVP build a new EnergyInfo at each read. A changed energy
 * therefore reaches the stored fields only when it is handed to SetPVE or SetPVP.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

// What the player can pay with.
public sealed partial class UserStat
{
    [JsonProperty("soft")] public int FreeSoftCurrency { get; set; }
    [JsonProperty("paid_soft")] public int PaidSoftCurrency { get; set; }
    [JsonProperty("premium")] public int PremiumCurrency { get; set; }

    /// <summary>Premium currency that was bought for real money.</summary>
    [JsonProperty("iap")] public int IAPCurrency { get; set; }

    [JsonProperty("siege_points")] public int SiegePoints { get; set; }
    [JsonProperty("pvp_currency")] public int PVPCurrency { get; set; }
    [JsonProperty("guild_currency")] public int GuildCurrency { get; set; }
    [JsonProperty("raidTickets")] public int RaidTickets { get; set; }
    [JsonProperty("soulDust")] public int SoulDust { get; set; }

    [JsonProperty("energy_pvp_recover")] public double _pvpRecover { get; set; }
    /// <summary>
    /// Private, yet the serializer reads and writes it because of the attribute; without that the
    /// maximum would be lost from the JSON.
    /// </summary>
    [JsonProperty("energy_pvp_max")] private int _pvpMax { get; set; }
    [JsonProperty("energy_pve_recover")] public double _pveRecover { get; set; }
    [JsonProperty("energy_pve_max")] private int _pveMax { get; set; }
    [JsonProperty("pve_energy_extra")] private int _pveEnergyExtra { get; set; }

    /// <summary>
    /// With 300 free and 200 paid this gives 500. It has no setter, so spending must be booked on
    /// the two parts.
    /// </summary>
    [JsonIgnore] public int SoftCurrency => FreeSoftCurrency + PaidSoftCurrency;
    [JsonIgnore] public int TotalPremiumCurrency => PremiumCurrency + IAPCurrency;

    /// <summary>The energy for the campaign.</summary>
    [JsonIgnore] public EnergyInfo PVE => new(_pveRecover, _pveMax, _pveEnergyExtra);

    /// <summary>The energy for sieges.</summary>
    [JsonIgnore] public EnergyInfo PVP => new(_pvpRecover, _pvpMax, 0, "siege_energy_recover_minutes");

    /// <summary>
    /// Values is taken apart in the order in which PVE passes the parts to the constructor;
    /// swapping two would mix up maximum and extra points.
    /// </summary>
    public void SetPVE(EnergyInfo energy) => (_pveRecover, _pveMax, _pveEnergyExtra) = energy.Values;

    /// <summary>Siege energy has no extra points.</summary>
    public void SetPVP(EnergyInfo energy) => (_pvpRecover, _pvpMax, _) = energy.Values;

    /// <returns>0 for anything but soft and hard currency.</returns>
    public int GetCurrency(Consumables.Types currencyType) => currencyType switch
    {
        Consumables.Types.SOFT_CURRENCY => SoftCurrency,
        Consumables.Types.HARD_CURRENCY => TotalPremiumCurrency,
        _ => 0,
    };
}
