using Brask.Simulation;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

internal static class UnitRoles
{
    /// <summary>Bosses, minibosses and the defenders of a castle get intros, death scenes and the richer effects.</summary>
    public static bool IsBossLike(this SimMercAgentRegisters? registers) =>
        registers?.AIType is AITypes.BOSS or AITypes.MINIBOSS or AITypes.DEFENDER or AITypes.DEFENDER_LEADER;
}
