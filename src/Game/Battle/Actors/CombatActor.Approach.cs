using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Bringing a leader who is played by hand within reach of a foe.
public partial class CombatActor
{
    // In metres beyond the reach of the attack. The steps of a combo bridge the first; farther than the last nobody counts as near.
    private const float StepDistance = 1;
    private const float NearDistance = 4;

    /// <summary>Who runs up to a foe stops only when he has come a little closer than he must.</summary>
    private const float ArrivedDistance = -0.3f;

    /// <summary>A combo's step of 0.4 m is so short that a foe who walks away would soon be out of reach again.</summary>
    private const int StepsAtOnce = 3;

    /// <summary>With this pause, they lead on about as fast as running.</summary>
    private const float StepPause = 0.24f;

    private float timeToStep;

    private bool IsMelee => MercReg?.RangeType == SimMercAgentRegisters.RangeTypes.MELEE;

    private bool IsPlayedByHand =>
        MercReg is { Active: true, Sim: { IsAutoMove: false, IsReplayPlayback: false, Paused: false, MatchOver: false } } registers && !registers.PropEffects.IsIncapacitated();

    /// <summary>Whether the combo's next swing would hit nobody: its foe has fallen or gone, and no other is close.</summary>
    public bool HasLostFoe()
    {
        if (!IsPlayedByHand || FindTarget() is not { } target)
            return false;
        if (FindFoe() is not { } foe)
            return true;
        return GetDistanceBeyondReach(foe) > (IsMelee ? StepDistance : 0) && (target.Health < 1 || IsNear(foe)) && !SteersAwayFrom(foe);
    }

    /// <summary>Runs on toward a near foe until the attack reaches him.</summary>
    /// <returns>False when there is nobody to run to, or the player steers elsewhere.</returns>
    public bool RunToFoe()
    {
        if (!IsPlayedByHand || FindFoe() is not { } foe || !IsNear(foe) || GetDistanceBeyondReach(foe) < ArrivedDistance || SteersAwayFrom(foe))
            return false;
        if (ManualMoveVec == Vector3.Zero)
            MoveAlong(GetWayTo(foe));
        return true;
    }

    /// <summary>Steps up to a foe who has got out of reach during a combo.</summary>
    private void KeepUpWithFoe(float dt)
    {
        timeToStep -= dt;
        if (timeToStep > 0 || !IsLeader || MercReg is not { UsingAttackSkill: true } registers || !IsMelee || !IsPlayedByHand
            || FindTarget() is not { Health: > 0 } foe || registers.CombatTargetDistance <= GetReach(foe) || !IsNear(foe))
            return;

        for (int step = 0; step < StepsAtOnce; step++)
            attackmove();
        timeToStep = StepPause;
    }

    /// <summary>The leader's target, or who will be the next one when it has died.</summary>
    private SimMercAgentRegisters? FindFoe() => FindTarget() is { Health: > 0 } target
        ? target
        : MercReg!.Sim.AgentController.FindClosestOpposingMercReg(MercReg.GetPosition(), MercReg.Team);

    private SimMercAgentRegisters? FindTarget() => MercReg!.Sim.AgentController.GetMercAgentRegFromID(MercReg.CombatTargetID);

    private bool IsNear(SimMercAgentRegisters foe) =>
        GetDistanceBeyondReach(foe) < NearDistance && foe.CanDamage() && MercReg!.CanReach(foe, SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS);

    private float GetDistanceBeyondReach(SimMercAgentRegisters foe) =>
        (FIntVector2.Distance(foe.GetPosition(), MercReg!.GetPosition()) - GetReach(foe)).IntValue * EngineSimMathUtils.SIM_TO_WORLD;

    private FInt GetReach(SimMercAgentRegisters foe) => MercReg!.GetRangeFor(foe) + MercReg.RangeThreshold;

    private bool SteersAwayFrom(SimMercAgentRegisters foe) =>
        ManualMoveVec != Vector3.Zero && Vector3.Dot(Vector3.Normalize(ManualMoveVec), GetWayTo(foe)) < 0.5f;

    private Vector3 GetWayTo(SimMercAgentRegisters foe) =>
        Vector3.Normalize((EngineSimMathUtils.ToVector3SimToWorld(foe.GetPosition()) - Transform.WorldPosition) with { Y = 0 });
}
