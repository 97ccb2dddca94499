/*
 * Checks how a task result scores its interests and picks the one closest to a wanted score. Camps
 * have a fixed worth, and the weighting counts how often it is asked, which shows when scoring is
 * shared or left out.
 */
using Brask.Pellam.DynamicAI;

namespace Brask.Tests.Common;

public class DynamicAITests
{
    private static readonly Camp first = new(40), second = new(60), third = new(60);
    /// <summary>
    /// With both variances at 0 the scores are exact and can be compared.
    /// </summary>
    private readonly CampWeighting weighting = new() { LowVariance = 0, HighVariance = 0 };

    /// <summary>
    /// At 50 the scores 40 and 60 are equally far away and 60 wins; at 49 the distances are 9 and
    /// 11, so 40 wins. Between the two camps worth 60 the later one is taken.
    /// </summary>
    [Theory]
    [InlineData(50, 60)]
    [InlineData(49, 40)]
    [InlineData(100, 60)]
    public void The_interest_with_the_closest_score_is_chosen(int wanted, int expected)
    {
        var result = new AITaskResultBase(first, [first, second, first, third], weighting);
        var closest = result.GetClosestInterest<Camp>(wanted);
        Assert.Equal(expected, closest?.Worth);
        if (expected == 60)
            Assert.Same(third, closest);
        // The first camp is listed twice but weighed once. The average counts it once too: 160 / 3
        // is 53 in whole numbers.
        Assert.Equal(3, weighting.Asked);
        Assert.Equal((40 + 60 + 60) / 3, result.AverageWeighting());
    }

    [Fact]
    public void A_single_interest_needs_no_weighting_and_none_gives_none()
    {
        // A lone interest has nothing to be compared with and gets 100 without asking the
        // weighting.
        Assert.Equal(100, new AITaskResultBase(first, [second], weighting).WeightedInterests[second]);
        Assert.Equal(0, weighting.Asked);
        var none = new AITaskResultBase(first, [], weighting);
        Assert.Equal((null, 0), (none.GetClosestInterest<Camp>(1), none.AverageWeighting()));
    }

    private sealed class Camp(int worth) : AIInterestBase
    {
        public int Worth => worth;
    }

    private sealed class CampWeighting : AIWeightingBase
    {
        public int Asked;

        public override int GetWeighting(AIInterestBase source, AIInterestBase interest)
        {
            Asked++;
            // For a worth of 40 the schemes that can judge give 40 and 41, the third is left out,
            // and the tests expect 40 as the combined score.
            return EnumerateSchemes([new Worth(0), new Worth(1), new Worth(-1)], source, interest);
        }
    }

    /// <summary>Can't judge when it would take something off.</summary>
    private sealed class Worth(int extra) : AISchemeBase
    {
        public override bool CanEvaluate(AIInterestBase source, AIInterestBase interest) => extra >= 0;

        public override int Evaluate(AIInterestBase source, AIInterestBase interest) => ((Camp)interest).Worth + extra;
    }
}
