/*
 * Holds what the record of a siege adds to a battle: the opponent, the path and one outcome for
 * each side. GetOutCome picks by side and gives null for an outcome that was not set.
 */
namespace Brask.Client.Model;

public sealed class SiegeBattlePayload : BattlePayload
{
    public UserInfo? OpponentInfo { get; set; }
    public SiegeOutCome? AttackerOutCome { get; set; }
    public SiegeOutCome? DefenderOutCome { get; set; }
    public SiegePath? Path { get; set; }
    public int Might { get; set; }

    public SiegeOutCome? GetOutCome(bool attacker) => attacker ? AttackerOutCome : DefenderOutCome;
}
