namespace Brask.Pellam.DynamicAI;

/// <summary>One point of view from which an interest is scored.</summary>
public abstract class AISchemeBase
{
    /// <returns>A score from 0 to 100.</returns>
    public abstract int Evaluate(AIInterestBase source, AIInterestBase interest);

    public virtual bool CanEvaluate(AIInterestBase source, AIInterestBase interest) => true;
}
