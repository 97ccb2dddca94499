/*
 * Accepts requests to clear animation state or play an effect by name, without acting on them.
 */
using Engine;

namespace Brask.Gameplay.Combat;

public sealed class CombatActorAnimator : Component
{
    public void ClearState()
    {
    }

    public void ClearAttackStates()
    {
    }

    public Move? PlayFXByAnimName(string animName) => null;
}
