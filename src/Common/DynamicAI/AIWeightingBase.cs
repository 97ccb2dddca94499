using Engine;

namespace Brask.Pellam.DynamicAI;

/// <summary>Scores how much an interest is worth to a source, from 0 to 100.</summary>
public abstract class AIWeightingBase : Component
{
    [Stored] public int HighVariance = 1;
    [Stored] public int LowVariance = -1;

    public abstract int GetWeighting(AIInterestBase source, AIInterestBase interest);

    /// <summary>The average of all schemes that can evaluate the interest, give or take the variance.</summary>
    public virtual int EnumerateSchemes(AISchemeBase[] schemes, AIInterestBase source, AIInterestBase interest)
    {
        var scores = schemes.Where(scheme => scheme.CanEvaluate(source, interest)).Select(scheme => scheme.Evaluate(source, interest)).ToList();
        return scores.Count == 0 ? 0 : Math.Clamp(scores.Sum() / scores.Count + Rand.Range(LowVariance, HighVariance + 1), 0, 100);
    }
}
