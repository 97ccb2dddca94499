namespace Brask.Pellam.DynamicAI;

/// <summary>What a task found, with a score for each interest.</summary>
public class AITaskResultBase
{
    public AITaskResultBase(AIInterestBase source, AIInterestBase[] interests, AIWeightingBase weighting) => Setup(source, interests, weighting);

    public AIInterestBase Source { get; set; } = null!;
    public AIWeightingBase Weighting { get; set; } = null!;

    /// <summary>In the order in which the interests were given.</summary>
    public OrderedDictionary<AIInterestBase, int> WeightedInterests { get; set; } = [];

    public AIInterestBase[] Interests => [.. WeightedInterests.Keys];

    /// <summary>The interest whose score is closest to the wanted one. Of equally close ones the last.</summary>
    /// <returns>Null if that one is of another type.</returns>
    public T? GetClosestInterest<T>(int targetWeight) where T : AIInterestBase =>
        WeightedInterests.Reverse().OrderBy(entry => Math.Abs(entry.Value - targetWeight)).FirstOrDefault().Key as T;

    public virtual void Setup(AIInterestBase source, AIInterestBase[] interests, AIWeightingBase weighting)
    {
        (Source, Weighting) = (source, weighting);
        foreach (var interest in interests)
            if (!WeightedInterests.ContainsKey(interest))
                WeightedInterests.Add(interest, interests.Length == 1 ? 100 : weighting.GetWeighting(source, interest));
    }

    /// <summary>Scores all interests anew.</summary>
    public virtual int AverageWeighting() =>
        WeightedInterests.Count == 0 ? 0 : WeightedInterests.Keys.Sum(interest => Weighting.GetWeighting(Source, interest)) / WeightedInterests.Count;
}
