/*
 * Rolls the agent forward, then holds it for a wait. BeginExecution sets the destination and both
 * timers. Execute counts timeOutTimer down in ticks until arrival or timeout, then takes
 * milliseconds off waitTimer, the one value that IsComplete reads. DodgeMoving is cleared when the
 * roll ends, Dodging when the command finishes.
 */
namespace Brask.Simulation;

/// <summary>The leader's dodge roll and the moment after it.</summary>
public sealed class SimAICommand_Dodge : SimAICommand
{
    private const int TimeOutSeconds = 2;
    private const int ArrivalRawDistance = 100;

    private int timeOutTimer;
    private int waitTimer;
    private bool waiting;
    private int dodgeTime;
    private int dodgeDist;
    private int dodgeSpeed;

    public SimAICommand_Dodge() => Name = "DODGE";

    public override bool IsComplete(SimMercAgentRegisters reg) => waitTimer < 1;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        ReadConstants(reg.Sim.GameDataProvider);
        waiting = false;
        waitTimer = dodgeTime;
        timeOutTimer = reg.Sim.SecondsToTicks(TimeOutSeconds);
        reg.SeparateVelocity = reg.ForceVelocity = reg.Velocity = FIntVector2.Zero;
        reg.Dest = Clamp(reg, reg.GetPosition() + reg.Facing * dodgeDist);
        reg.DesiredSpeed = GetSpeedPerTick(reg, dodgeSpeed);
        reg.FaceType = FacingTypes.FACE_VELOCITY;
        reg.DodgeController.DodgeMove();
    }

    private void ReadConstants(ISimGameDataProvider provider)
    {
        // A constant is read once and kept for later dodges; only a value below 1 is asked for
        // again.
        if (dodgeDist < 1)
            dodgeDist = provider.GetConstant("dodge_dist", 500);
        if (dodgeSpeed < 1)
            dodgeSpeed = provider.GetConstant("dodge_speed", 2000);
        if (dodgeTime < 1)
            dodgeTime = provider.GetConstant("dodge_wait_time", 500);
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        if (!waiting)
        {
            timeOutTimer--;
            if (timeOutTimer < 1 || reg.ArrivedAt(reg.Dest, ArrivalRawDistance))
            {
                waiting = true;
                reg.DodgeController.DodgeMoving = false;
            }
        }
        // Tested apart from the block above, so the tick that ends the roll already counts towards
        // the wait: 500 ms at 50 ms a tick takes ten ticks, that one included.
        if (waiting)
            waitTimer -= reg.Sim.MsPerTick;
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => reg.DodgeController.Dodging = false;
}
