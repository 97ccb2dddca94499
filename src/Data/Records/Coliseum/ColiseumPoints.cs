/*
 * Works out a win's points as the product of a might multiplier, the ratio of the two mights, the
 * party's points and a streak multiplier. ForWin sums the party's points from ForHero, which rates
 * one hero at a time.
 */
using Brask.Client.Gamedata;

namespace Brask.Client.Model;

/// <summary>The points of a won coliseum battle. The opponent list shows them and the server grants them.</summary>
public static class ColiseumPoints
{
    /// <param name="streak">Before the battle.</param>
    public static int ForWin(GamedataWrapper tables, ColiseumData coliseum, IEnumerable<UserMercenary> party, int might, int opponentMight, int streak)
    {
        (might, opponentMight) = (Math.Max(1, might), Math.Max(1, opponentMight));
        // A streak without an entry in the table leaves the points unchanged.
        float streakMultiplier = tables.ColiseumStreakModifier.GetStreakModifier(streak)?.PointMultiplier ?? 1;
        // Equal mights take the low multiplier.
        float mightMultiplier = opponentMight > might ? coliseum.HighMightMultiplier : coliseum.LowMightMultiplier;
        float partyPoints = party.Sum(hero => ForHero(hero, coliseum, tables.ColiseumBonus.FindByPK(coliseum.Id)));
        // Might 1000 against 1500, with 4 party points and multipliers of 2 and 1, gives 2 * (1.5
        // * 4) * 1 = 12. Both mights are at least 1, so the division can't hit zero. The fraction
        // is dropped only here, at the end.
        return (int)(mightMultiplier * ((float)opponentMight / might * partyPoints) * streakMultiplier);
    }

    private static float ForHero(UserMercenary hero, ColiseumData coliseum, ColiseumBonus? bonus)
    {
        // A hero whose evolution isn't listed is worth 1 point.
        int points = coliseum.PointMultiplier.Find(entry => entry.Key == hero.EvoId)?.GetValue() ?? 1;
        string affinity = hero.GetGameData()?.Affinity.ToString().ToLowerInvariant() ?? "";
        // The bonus list is matched against the lower-case affinity name.
        return bonus != null && bonus.AffinityBonus.Contains(affinity) ? points * bonus.BonusMultiplier : points;
    }
}
