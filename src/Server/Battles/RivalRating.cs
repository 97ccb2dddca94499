namespace Brask.Server;

/// <summary>
/// How strong the made-up opponents are whom a player meets. Might doesn't tell how well a party fights, so this follows its
/// results, as a rating in chess does: it stays where it is when the player wins as often as the <see cref="Risk"/> says.
/// </summary>
internal sealed class RivalRating
{
    private const double MinPercent = 40, MaxPercent = 150;

    // A win raises the rating by this much times the chance that it was lost, a loss lowers it by this much times the chance of a win.
    private const double Step = 0.15;

    /// <summary>An even opponent's might, in percent of the player's party.</summary>
    public double Percent { get; set; }

    public int GetMight(int partyMight, Risk risk) => (int)(partyMight * Percent / 100 * GetOdds(risk).MightFactor);

    public void Record(Risk risk, bool isWon)
    {
        double surprise = (isWon ? 1 : 0) - GetOdds(risk).WinChance;
        Percent = Math.Clamp(Percent * (1 + (Step * surprise)), MinPercent, MaxPercent);
    }

    private static (double MightFactor, double WinChance) GetOdds(Risk risk) => risk switch
    {
        Risk.Low => (0.88, 0.75),
        Risk.Even => (1, 0.67),
        _ => (1.15, 0.5),
    };
}
