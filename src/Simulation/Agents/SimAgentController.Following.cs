/*
 * Eases the follow distances from a common start of 200 to the configured depth and lateral
 * values. ResetMoveToFollowValues sets the start and notes the current tick;
 * BlendMoveToFollowValues then derives both distances from the share of three seconds that has
 * passed, until the finished flag stops the work. A new spread therefore needs a reset first.
 */
namespace Brask.Simulation;

// The party spreads into its formation over a few seconds.
public sealed partial class SimAgentController
{
    public const int MoveToFollowDist = 200;

    private const int moveToFollowLerpTime = 3;

    private FInt moveToFollowDepthStart;
    private FInt moveToFollowLateralStart;
    private int moveToFollowStartTick;
    private bool moveToFollowFinished;

    public int MoveToFollowLateral { get; }
    public int MoveToFollowDepth { get; }
    public FInt CurrentMoveToFollowLateral { get; private set; } = (FInt)MoveToFollowDist;
    public FInt CurrentMoveToFollowDepth { get; private set; } = (FInt)MoveToFollowDist;

    public void ResetMoveToFollowValues()
    {
        moveToFollowDepthStart = moveToFollowLateralStart = (FInt)MoveToFollowDist;
        CurrentMoveToFollowDepth = CurrentMoveToFollowLateral = (FInt)MoveToFollowDist;
        moveToFollowStartTick = simSystem.TotalTicks;
        moveToFollowFinished = false;
    }

    private void BlendMoveToFollowValues()
    {
        if (moveToFollowFinished)
            return;
        // Reckoned from the start tick and not step by step, so a skipped call loses nothing:
        // halfway, a target depth of 500 gives 350.
        int endTick = moveToFollowStartTick + simSystem.SecondsToTicks(moveToFollowLerpTime);
        var t = SimMath.InverseLerp((FInt)moveToFollowStartTick, (FInt)endTick, (FInt)simSystem.TotalTicks);
        CurrentMoveToFollowDepth = SimMath.Lerp(moveToFollowDepthStart, (FInt)MoveToFollowDepth, t);
        CurrentMoveToFollowLateral = SimMath.Lerp(moveToFollowLateralStart, (FInt)MoveToFollowLateral, t);
        moveToFollowFinished = t >= FInt.OneF;
    }
}
