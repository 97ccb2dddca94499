using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Brings a leader whose attack is held within reach of a foe, also while he otherwise moves by himself.</summary>
public sealed class FoeApproach(CombatActor leader)
{
    /// <summary>In metres beyond the reach of the attack. The steps of a combo bridge it.</summary>
    private const float StepDistance = 1;

    /// <summary>Who runs up to a foe stops only when he has come a little closer than he must.</summary>
    private const float ArrivedDistance = -0.3f;

    /// <summary>A combo's step of 0.4 m is so short that a foe who walks away would soon be out of reach again.</summary>
    private const int StepsAtOnce = 3;

    /// <summary>With this pause, they lead on about as fast as running.</summary>
    private const float StepPause = 0.24f;

    // Of the angle between the joystick and the way to a foe: below the first he isn't meant, below the second the player leaves him.
    private const float TowardCosine = 0.5f;
    private const float BackCosine = -0.25f;

    /// <summary>In metres. Who is no deeper within reach may be out of it before the blow.</summary>
    private const float SafeDepth = 0.25f;

    private float timeToStep;

    /// <summary>The tick in which the leader was last ordered to attack somebody.</summary>
    private int orderTick = -1;

    /// <summary>
    /// The agent whom the player clicked, until he steers elsewhere; 0 for nobody. The simulation forgets him as soon as the leader is
    /// moved, also on the way to him.
    /// </summary>
    private int chosenFoeId;

    private SimMercAgentRegisters? MercReg => leader.MercReg;

    private Vector3 Steering => leader.ManualMoveVec;

    private Vector3 Place => leader.Transform.WorldPosition;

    /// <summary>In metres beyond the reach of the attack. About as far as the screen shows; farther away, only who shoots at any distance counts as near.</summary>
    private float NearDistance => IsMelee ? 11 : 6;

    /// <summary>The simulation carries an order out a tick or two later. A second one on the same foe would turn the whole party on him.</summary>
    private bool IsOrderUnderWay => CurrentBattle.Tick - orderTick is 0 or 1;

    private bool IsMelee => MercReg?.RangeType == SimMercAgentRegisters.RangeTypes.MELEE;

    private bool CanBeLed =>
        MercReg is { Active: true, Sim: { IsReplayPlayback: false, Paused: false, MatchOver: false } } registers && !registers.PropEffects.IsIncapacitated();

    /// <summary>Remembers whom the player has just ordered him to attack.</summary>
    public void Choose(int foeId) => (chosenFoeId, orderTick) = (foeId, CurrentBattle.Tick);

    public void ForgetChosen() => chosenFoeId = 0;

    /// <summary>Whether the combo's next swing would hit nobody: its foe has fallen or gone, and no other is close.</summary>
    public bool HasLostFoe() =>
        CanBeLed && (FindFoe() is not { } foe || (GetDistanceBeyondReach(foe) > (IsMelee ? StepDistance : 0) && !SteersAwayFrom(foe)));

    /// <summary>
    /// Leaves a swing whose blow is still to come, unless its foe is only a step out of reach. The simulation plays it out, but it shows nothing more.
    /// </summary>
    public void LeaveSwing()
    {
        if (leader.SkillController?.IsWindingUp() == true && (FindFoe() is not { } foe || GetDistanceBeyondReach(foe) > StepDistance))
            leader.AbortBasicAttack();
    }

    public bool HasFoeInReach() => FindFoe() is { } foe && GetDistanceBeyondReach(foe) <= 0;

    /// <summary>
    /// Whether the player steers, and no foe is within reach or he turns his back on him. The leader then walks, also while attack is held.
    /// From ground where a skill is about to land, he also walks sideways.
    /// </summary>
    public bool IsLedElsewhere() =>
        CanBeLed && Steering != Vector3.Zero
        && (FindFoe() is not { } foe || GetDistanceBeyondReach(foe) > 0
            || GetSteeringTo(foe) < (IsEndangered(Place) ? TowardCosine : BackCosine));

    /// <summary>Runs on toward a near foe until the attack reaches him, but waits at the edge of ground where a skill is about to land.</summary>
    /// <returns>False when there is nobody to run to, or the player steers elsewhere.</returns>
    public bool RunToFoe()
    {
        if (!CanBeLed || FindFoe() is not { } foe || SteersAwayFrom(foe))
            return false;
        if (GetDistanceBeyondReach(foe) < ArrivedDistance)
            return ChoosesAgain(foe);
        if (Steering == Vector3.Zero && !WouldRunIntoDanger(foe))
            leader.MoveAlong(GetWayTo(foe));
        return true;
    }

    /// <summary>During a combo, turns from a foe who has fallen or walks away to another one in reach, or steps up to him.</summary>
    public void KeepUp(float dt)
    {
        timeToStep -= dt;
        if (!leader.IsLeader || MercReg is not { UsingAttackSkill: true, SkillLoadout.IsBasicAttackTriggeredByUser: true } registers || !CanBeLed || FindTarget() is not { } foe
            || TurnsFrom(foe) || foe.Health < 1 || timeToStep > 0 || !IsMelee || registers.CombatTargetDistance <= GetReach(foe) || !IsNear(foe)
            || WouldRunIntoDanger(foe))
            return;

        for (int step = 0; step < StepsAtOnce; step++)
            leader.attackmove();
        timeToStep = StepPause;
    }

    // The second command ends the order that the first one gives.
    private bool TurnsFrom(SimMercAgentRegisters target)
    {
        // From one who has fallen also to one who is only a step away.
        float farthest = target.Health > 0 ? -SafeDepth : StepDistance;
        if ((target.Health > 0 && GetDistanceBeyondReach(target) < -SafeDepth && CanBeStruck(target)) || HasPlayerChosen()
            || FindClosestFoe() is not { } next || next == target || GetDistanceBeyondReach(next) > farthest)
            return false;
        if (Order(next))
            CurrentBattle.Send(new SimCommand_ClearPlayerTarget(CurrentBattle.Tick, SimAgentController.PLAYER_TEAM));
        return true;
    }

    private bool HasPlayerChosen()
    {
        return IsWanted(chosenFoeId) || IsWanted(MercReg!.Sim.AITargetController.TeamTarget);

        // The leader doesn't strike the air beside one whom he can't strike, such as his party's foe who hides.
        bool IsWanted(int foeId) => FindFighter(foeId) is { Health: > 0 } foe && (foeId != MercReg!.CombatTargetID || CanBeStruck(foe));
    }

    private bool ChoosesAgain(SimMercAgentRegisters foe)
    {
        if (foe.AgentID != chosenFoeId || (MercReg!.CombatTargetID == foe.AgentID && MercReg.StaticMoveTimer < 1))
            return false;
        // An order on the present target would turn the whole party on him.
        if (MercReg.CombatTargetID != foe.AgentID)
            Order(foe);
        return true;
    }

    private bool Order(SimMercAgentRegisters foe)
    {
        if (IsOrderUnderWay)
            return false;
        orderTick = CurrentBattle.Tick;
        CurrentBattle.Send(new SimCommand_PlayerTarget(orderTick, SimAgentController.PLAYER_TEAM, foe.AgentID));
        return true;
    }

    private bool WouldRunIntoDanger(SimMercAgentRegisters foe) => IsEndangered(Place + GetWayTo(foe) * StepDistance) && !IsEndangered(Place);

    private bool IsEndangered(Vector3 place)
    {
        float radius = MercReg!.Radius.ToFloat() * EngineSimMathUtils.SIM_TO_WORLD;
        foreach (var (_, actor) in CombatActorManager.Instance!.Actors)
            if (actor.MercReg is { } registers && registers.Team != MercReg.Team && actor.Endangers(place, radius))
                return true;
        return false;
    }

    /// <summary>The foe whom the player has chosen, or the leader's target, or who is closest when it has died, hides or is far away.</summary>
    private SimMercAgentRegisters? FindFoe() =>
        GetIfNear(FindFighter(chosenFoeId)) ?? GetIfNear(FindTarget()) ?? FindClosestFoe();

    private SimMercAgentRegisters? GetIfNear(SimMercAgentRegisters? foe) => foe is { Health: > 0 } && IsNear(foe) ? foe : null;

    private SimMercAgentRegisters? FindClosestFoe()
    {
        SimMercAgentRegisters? closest = null;
        foreach (var registers in MercReg!.Sim.AgentController.GetAllOpposingAgentRegs(MercReg.Team))
            if (registers is SimMercAgentRegisters { Active: true } foe
                && (closest == null || GetDistanceBeyondReach(foe) < GetDistanceBeyondReach(closest)) && GetIfNear(foe) != null)
                closest = foe;
        return closest;
    }

    private SimMercAgentRegisters? FindTarget() => FindFighter(MercReg!.CombatTargetID);

    private SimMercAgentRegisters? FindFighter(int id) => MercReg!.Sim.AgentController.GetMercAgentRegFromID(id);

    private bool IsNear(SimMercAgentRegisters foe) =>
        (GetDistanceBeyondReach(foe) < NearDistance || foe.AgentID == chosenFoeId || foe.ShootsAtAnyDistance) && CanBeStruck(foe);

    /// <summary>Whether he neither hides nor stands behind a wall. The player's order also holds for one who hides, as in the simulation.</summary>
    private bool CanBeStruck(SimMercAgentRegisters foe) =>
        foe.CanDamage() && (foe.AgentID == chosenFoeId || !foe.PropEffects.HasStatBuff(SimPropertyEffectData.STAT_TYPES_TRICK))
        && MercReg!.CanReach(foe, SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS);

    private float GetDistanceBeyondReach(SimMercAgentRegisters foe) =>
        (FIntVector2.Distance(foe.GetPosition(), MercReg!.GetPosition()) - GetReach(foe)).IntValue * EngineSimMathUtils.SIM_TO_WORLD;

    private FInt GetReach(SimMercAgentRegisters foe) => MercReg!.GetRangeFor(foe) + MercReg.RangeThreshold;

    private bool SteersAwayFrom(SimMercAgentRegisters foe) =>
        Steering != Vector3.Zero && GetSteeringTo(foe) < TowardCosine;

    private float GetSteeringTo(SimMercAgentRegisters foe) => Vector3.Dot(Vector3.Normalize(Steering), GetWayTo(foe));

    private Vector3 GetWayTo(SimMercAgentRegisters foe) =>
        Vector3.Normalize((EngineSimMathUtils.ToVector3SimToWorld(foe.GetPosition()) - Place) with { Y = 0 });
}
