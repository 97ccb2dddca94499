/*
 * Writes a line for each number of stars within one rarity: a row of star icons and the
 * percentage. Init loads a label for each entry, hangs it into the container and lets Write
 * compose its text. It only adds lines, and null or empty rates are logged and add none.
 */
using System.Globalization;
using System.Text;
using Brask.Pellam;
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>The odds of one rarity.</summary>
public sealed class GachaDropRateGroupController : UIComponentBase
{
    [Stored] private ItemRarity _Rarity = ItemRarity.Common;
    [Stored] private Transform _DropRateContainer = null!;

    /// <param name="dropRates">Percentages by stars.</param>
    /// <param name="showMaxEvo">Shows also the stars that the hero can still earn.</param>
    public void Init(OrderedDictionary<int, float>? dropRates, bool showMaxEvo)
    {
        if (dropRates is not { Count: > 0 })
        {
            LogManager.LogError("Invalid dropRates.");
            return;
        }

        int maxEvo = Gamedata.Evolution.GetMaxEvo();
        foreach (var (stars, percent) in dropRates)
        {
            if (UIPrefabsManager.Load<Label>(Const.GACHA_DROP_RATE_TEXT_PREFAB) is not { } line)
                continue;
            line.Object.SetParent(_DropRateContainer.Object);
            // The row is as long as the highest evolution, or as the entry's own stars if that
            // isn't asked for or is negative.
            line.Text = Write(stars, percent, showMaxEvo && maxEvo >= 0 ? maxEvo : stars, showMaxEvo);
        }
    }

    private string Write(int stars, float percent, int count, bool showMaxEvo)
    {
        var text = new StringBuilder();
        // With 2 stars and a count of 5, showMaxEvo gives two filled icons and three hollow ones.
        // Without it the icons are all hollow.
        for (int i = 0; i < count; i++)
            text.Append(showMaxEvo && i < stars ? RarityHelper.RarityTextEvoStarPaths[_Rarity] : Const.INLINE_ICON_EVO_HOLLOW);
        return text.Append(CultureInfo.CurrentCulture, $"  {percent}%").ToString().WithPercentSpace();
    }
}
