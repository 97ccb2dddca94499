namespace Brask.Simulation;

/// <summary>Conditions on an agent's health, such as "HEALTH_PERCENT&lt;=30"; all of them have to hold.</summary>
public sealed partial class SimConditional
{
    public SimConditional(List<string> conditions) => throw new NotImplementedException();

    public bool Evaluate(SimAgent agent) => throw new NotImplementedException();

    public static Condition? ParseCondition(string text) => throw new NotImplementedException();
}
