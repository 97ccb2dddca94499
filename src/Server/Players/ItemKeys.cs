namespace Brask.Server;

/// <summary>The keys under which the game data names currencies and energy.</summary>
public static class ItemKeys
{
    public const string Soft = "sc";
    public const string Premium = "hc";
    public const string PvpCurrency = "pc";
    public const string SiegePoints = "sp";
    public const string GuildCurrency = "gc";
    public const string RaidTickets = "rt";
    public const string SoulDust = "sd";
    public const string PodKeys = "pod_keys";

    /// <summary>Points of campaign energy.</summary>
    public const string PveEnergy = "pve_energy";

    /// <summary>Points of siege energy.</summary>
    public const string PvpEnergy = "pvp_energy";

    /// <summary>As a reward, a full refill; as a cost, points.</summary>
    public const string PveEnergyRefill = "pve_energy_refill";

    /// <inheritdoc cref="PveEnergyRefill"/>
    public const string PvpEnergyRefill = "pvp_energy_refill";
}
