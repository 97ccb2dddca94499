/*
 * Checks that RivalRating adapts the might of opponents to how a party really fights, until the
 * share of wins fits the risk: 75, 67 or 50 percent.
 */
namespace Brask.Server.Tests.Social;

public sealed class RivalRatingTests
{
    private const int PartyMight = 10_000, FirstFights = 40, Fights = 400;

    /// <summary>Each party beats whoever has less than this might, and nobody else.</summary>
    [Theory]
    [InlineData(5000)]
    [InlineData(9000)]
    [InlineData(12_000)]
    public void However_well_a_party_fights_for_its_might_it_wins_as_often_as_the_risk_says(int mightBeaten)
    {
        // The percentages are whole numbers, rounded down, and may be off by 2: for 75, between
        // 292 and 311 wins in 400 fights pass.
        Assert.Equal([75, 67, 50], new[] { Risk.Low, Risk.Even, Risk.High }.Select(CountWinPercent), (expected, won) => Math.Abs(expected - won) <= 2);

        int CountWinPercent(Risk risk)
        {
            var rating = new RivalRatings().Siege;
            return Enumerable.Range(0, FirstFights + Fights).Select(_ => Fight(rating, risk)).Skip(FirstFights).Count(isWon => isWon) * 100 / Fights;
        }

        bool Fight(RivalRating rating, Risk risk)
        {
            bool isWon = rating.GetMight(PartyMight, risk) < mightBeaten;
            rating.Record(risk, isWon);
            return isWon;
        }
    }
}
