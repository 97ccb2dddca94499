/*
 * Turns a pattern, a caster's position and an aim point into a fixed area, and tells whether an
 * agent stands in it. The constructor works out origin and direction once; Contains then picks the
 * test for the pattern. Each test begins with the distance check in IsNear, except that a pattern
 * of another shape without PerformRangeCheck takes in everyone.
 */
namespace Brask.Simulation;

/// <summary>The area that a pattern covers on the field. An agent stands in it with any part of its body.</summary>
public readonly struct SimSkillArea
{
    private readonly SimSkillPatternData pattern;
    private readonly FIntVector2 origin;
    private readonly FIntVector2 direction;
    private readonly FInt coneCosine;

    public SimSkillArea(SimSkillPatternData pattern, SimSkillData? skill, FIntVector2 sourcePos, FIntVector2 aimPoint)
    {
        this.pattern = pattern;
        direction = aimPoint - sourcePos;
        direction.Normalize();
        switch (pattern.Pattern)
        {
            case SimSkillPatternData.PatternTypes.LINEAR:
                origin = sourcePos;
                break;
            case SimSkillPatternData.PatternTypes.LINEAR_RANGE:
                // The aim point is the middle of the line: a length of 200 aimed at 500 covers 400
                // to 600.
                origin = aimPoint - direction * (pattern.Length / 2);
                break;
            case SimSkillPatternData.PatternTypes.CONE:
                origin = sourcePos;
                // Half the angle lies on each side, so 90 degrees gives the cosine of 45, about
                // 0.71.
                coneCosine = SimMath.Cos(SimMath.DegToRad * (pattern.Angle / 2));
                break;
            default:
                // Without skill data the area is centred on the aim point.
                origin = IsCentredOnCaster(skill) ? sourcePos : aimPoint;
                break;
        }
    }

    private static bool IsCentredOnCaster(SimSkillData? skill) => skill?.CastStyle
        is SimSkillData.CastStyles.NONE or SimSkillData.CastStyles.SELF or SimSkillData.CastStyles.PERSISTENT_MOVEMENT;

    public bool Contains(SimAgentRegisters agent) => pattern.Pattern switch
    {
        SimSkillPatternData.PatternTypes.LINEAR or SimSkillPatternData.PatternTypes.LINEAR_RANGE => IsOnLine(agent),
        SimSkillPatternData.PatternTypes.CONE => IsInCone(agent),
        _ => !pattern.PerformRangeCheck || IsNear(agent),
    };

    /// <summary>
    /// The body's radius counts: at a length of 100, an agent of radius 20 standing 115 away is in,
    /// as 95 is below 100.
    /// </summary>
    private bool IsNear(SimAgentRegisters agent) =>
        FIntVector2.Distance(agent.GetPosition(), origin) - agent.Radius < pattern.Length;

    private bool IsOnLine(SimAgentRegisters agent)
    {
        if (!IsNear(agent))
            return false;
        // The length of the agent's offset along the line; a centre level with the origin or
        // behind it is out. Width is measured from the axis to either side, so 50 makes a strip
        // 100 wide.
        var along = FIntVector2.Dot(direction, agent.GetPosition() - origin);
        var beside = FIntVector2.Distance(agent.GetPosition(), origin + direction * along) - agent.Radius;
        return along > FInt.ZeroF && beside.IntValue < pattern.Width;
    }

    private bool IsInCone(SimAgentRegisters agent)
    {
        if (!IsNear(agent))
            return false;
        var toAgent = agent.GetPosition() - origin;
        toAgent.Normalize();
        // A larger cosine means a smaller angle. The angle is taken to the agent's centre; its
        // radius counts only in IsNear.
        return FIntVector2.Dot(direction, toAgent) >= coneCosine;
    }
}
