using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Sarvec.UI;

/// <summary>Finds the other forms of a hero by the way in which ids are made: "runa", "_awk" if awakened, "_fire".</summary>
public sealed class MercenaryStatsUpdater(MercenaryWrapper heroes)
{
    private const string AWAKENED = "_awk";

    /// <param name="heroId">Of any of the hero's forms.</param>
    /// <returns>Null if the hero has no such form.</returns>
    public MercenaryData? FindForm(string heroId, bool isAwakened, SimMercenaryData.AffinityTypes affinity)
    {
        string name = heroId.Split('_')[0];
        string suffix = affinity is SimMercenaryData.AffinityTypes.NEUTRAL or SimMercenaryData.AffinityTypes.ALL ? "" : "_" + affinity.ToString().ToLowerInvariant();
        if (!isAwakened)
            return heroes.GetMercenaryDataByID(name + suffix);

        // Some ids have the two marks the other way round.
        return heroes.GetMercenaryDataByID(name + AWAKENED + suffix) ?? heroes.GetMercenaryDataByID(name + suffix + AWAKENED);
    }

    /// <returns>A hero that nobody owns, in that form; null if the hero has no such form.</returns>
    public UserMercenary? UpdateMercenary(string heroId, InfoScreenCallBackHelper form)
    {
        if (FindForm(heroId, form.IsAwakened, form.Affinity) is not { } data)
            return null;
        var hero = UserMercenary.GetMercenaryFromMercenaryData(data, level: 1);
        (hero.Rarity, hero.EvoId) = (form.Rarity, "evo_" + form.EvoLevel);
        return hero;
    }
}
