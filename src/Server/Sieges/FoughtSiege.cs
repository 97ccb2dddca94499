using Newtonsoft.Json.Linq;
using static Brask.Simulation.SimSystem;

namespace Brask.Server;

/// <summary>How a siege went.</summary>
/// <param name="Time">A Unix timestamp in seconds.</param>
internal sealed record FoughtSiege(string BattleId, Siege Offer, List<string> Path, double Time)
{
    /// <summary>NONE for a siege that the attacker abandoned.</summary>
    public ResultTypes Result { get; init; }

    public int RoomsCleared { get; init; }
    public List<ProductDrop> Rewards { get; init; } = [];
    public JRaw? Replay { get; init; }
}
