/*
 * Turns lines of text into a popup of odds grouped by rarity. Init hands the lines to Parse, loads
 * a group prefab for each rarity found and lets the group write its own rates. A line that can't
 * be read is logged and skipped, and a rarity without a prefab is left out, so the rest still
 * shows.
 */
using System.Globalization;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The odds of a lamp: a group for each rarity, a line for each number of stars.</summary>
public sealed class GachaDropRatesController : SarvikWindowController
{
    [Stored] private Transform _Container = null!;

    [SampleScreen(Player = "Veteran")]
    public static void SummonOdds() => WindowsManager.Open<GachaDropRatesController>(Const.GACHA_DROP_RATE_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(["2:1:60", "3:1:30", "4:1:7.5", "4:2:1", "5:1:1.5"]);

    /// <param name="dropRates">Rarity, stars and percent of each line: "5:1:1.5".</param>
    public void Init(List<string>? dropRates)
    {
        foreach (var (rarity, rates) in Parse(dropRates ?? []))
        {
            string path = Const.GACHA_DROP_RATE_GROUP_PREFAB + RarityHelper.GetMercenaryRarity(rarity);
            if (UIPrefabsManager.Load<GachaDropRateGroupController>(path) is not { } group)
                continue;
            group.Object.SetParent(_Container.Object);
            group.Init(rates, showMaxEvo: true);
        }
    }

    [Handler] public void ClickedContinue() => OnBackButton();

    /// <returns>The percentages by stars by rarity, in the order of their first lines. Of equal lines the first counts.</returns>
    internal static OrderedDictionary<int, OrderedDictionary<int, float>> Parse(List<string> dropRates)
    {
        // Both levels keep the order of insertion, which is the order on screen. The lines
        // "4:1:7.5", "5:1:1.5" and "4:2:1" give rarity 4 with 1 star at 7.5 and 2 stars at 1, then
        // rarity 5 with 1 star at 1.5.
        var groups = new OrderedDictionary<int, OrderedDictionary<int, float>>();
        foreach (string line in dropRates)
        {
            // The numbers below are read with the invariant culture, so that "7.5" keeps its value
            // where the device's language writes a decimal comma.
            string[] fields = line.Split(':');
            if (fields.Length != 3)
            {
                LogManager.LogError("Invalid stars and rate string: " + line);
            }
            else if (!int.TryParse(fields[0], CultureInfo.InvariantCulture, out int rarity))
            {
                LogManager.LogError("Invalid rarity string: " + fields[0]);
            }
            else if (!int.TryParse(fields[1], CultureInfo.InvariantCulture, out int stars))
            {
                LogManager.LogError("Invalid stars string: " + fields[1]);
            }
            else if (!float.TryParse(fields[2], CultureInfo.InvariantCulture, out float percent))
            {
                LogManager.LogError("Invalid percent string: " + fields[2]);
            }
            else
            {
                if (!groups.TryGetValue(rarity, out var rates))
                    groups.Add(rarity, rates = []);
                // TryAdd keeps what is there: "4:1:9" after "4:1:7.5" leaves 7.5 and raises no
                // error.
                rates.TryAdd(stars, percent);
            }
        }

        return groups;
    }
}
