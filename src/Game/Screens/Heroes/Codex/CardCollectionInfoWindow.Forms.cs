/*
 * Lets the player view the codex hero with another affinity, awakening, rarity or star level.
 * SetUpSelectors offers the choices through SetUp, which ties a position in a selector to its
 * value. A choice copies the current Form with one trait changed and passes it to ShowForm, which
 * has the updater build that hero and ShowHero put it on the page. The form is kept nowhere but in
 * the hero in _config, which must be set before any of this runs.
 */
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvec.UI;

// The selectors that show the hero in another form.
public sealed partial class CardCollectionInfoWindow
{
    private static readonly SimMercenaryData.AffinityTypes[] affinities =
    [
        SimMercenaryData.AffinityTypes.FIRE,
        SimMercenaryData.AffinityTypes.WATER,
        SimMercenaryData.AffinityTypes.WIND,
        SimMercenaryData.AffinityTypes.HOLY,
        SimMercenaryData.AffinityTypes.EVIL,
    ];

    [Stored] private ArrowListSelectorController? _AffinityController = null;
    [Stored] private ArrowListSelectorController? _RarityController = null;
    [Stored] private ArrowListSelectorController? _StarLevelController = null;
    [Stored] private ArrowListSelectorController? _AwakenedController = null;

    private InfoScreenCallBackHelper Form => InfoScreenCallBackHelper.Of(_config.UserMercenary!);

    private void SetUpSelectors()
    {
        // A snapshot for filtering and for the first selection. The callbacks read Form anew, so a
        // new affinity keeps a rarity chosen in between.
        var form = Form;
        SetUp(
            _AffinityController,
            affinities.Where(affinity => HasForm(form with { Affinity = affinity })),
            affinity => new() { Text = $"{AffinityInfoWidget.GetIconString(affinity)} {LocalizeText("ID_" + affinity)}" },
            affinity => affinity == form.Affinity,
            affinity => ShowForm(Form with { Affinity = affinity }));
        SetUp(
            _AwakenedController,
            new[] { true, false }.Where(isAwakened => HasForm(form with { IsAwakened = isAwakened })),
            isAwakened => new() { Text = LocalizeText(isAwakened ? "ID_CODEX_AWAKENED" : "ID_CODEX_UNAWAKENED") },
            isAwakened => isAwakened == form.IsAwakened,
            isAwakened => ShowForm(Form with { IsAwakened = isAwakened }));
        int maxRarity = Gamedata.Constants.GetIntConstant("max_mercenary_rarity", 5);
        int minRarity = _config.MercenaryData!.MinRarity;
        // From 3 to 5 this offers 3, 4 and 5; if the maximum lies below the minimum, the minimum
        // alone remains.
        SetUp(
            _RarityController,
            Enumerable.Range(minRarity, Math.Max(1, maxRarity - minRarity + 1)),
            rarity => new() { Text = LocalizeText("ID_TALISMAN_RARITY_" + (rarity - 1)), Color = UIColorsHelper.GetEnchantmentColor(rarity - 1) },
            rarity => rarity == form.Rarity,
            ShowRarity);
        SetUpStars(selected: 0);
    }

    private void SetUpStars(int selected)
    {
        // A base level of 3 and a MaxEvo of 6 give 3, 4, 5 and 6. The parameter selected is a
        // position in this list, not a level.
        int first = Gamedata.Evolution.FindByPK(_config.MercenaryData!.BaseEvoId)?.Level ?? 1;
        var levels = Enumerable.Range(first, Math.Max(1, _config.MercenaryData.MaxEvo - first + 1)).ToList();
        var rarity = RarityHelper.GetMercenaryRarity(_config.UserMercenary!.Rarity);
        SetUp(
            _StarLevelController,
            levels,
            level => new() { Text = EvolutionStars.GetText(rarity, level) },
            level => level == levels.ElementAtOrDefault(selected),
            level => ShowForm(Form with { EvoLevel = level }));
    }

    /// <summary>The stars take the colour of the rarity; their number stays.</summary>
    private void ShowRarity(int rarity)
    {
        // ShowForm has to come first, as SetUpStars takes the rarity from the hero that it puts
        // into _config.
        ShowForm(Form with { Rarity = rarity });
        SetUpStars(_StarLevelController?.GetCurrentIndex() ?? 0);
    }

    private static void SetUp<T>(
        ArrowListSelectorController? selector,
        IEnumerable<T> options,
        Func<T, ArrowListSelectorController.Config> describe,
        Predicate<T> isSelected,
        Action<T> onSelected)
    {
        // Fixed once as a list, so the index that the selector reports finds the same option that
        // was described.
        var offered = options.ToList();
        selector?.Init(offered.ConvertAll(option => describe(option)), offered.FindIndex(isSelected), (_, index) => onSelected(offered[index]));
    }

    private bool HasForm(InfoScreenCallBackHelper form) => _updater.FindForm(_config.MercenaryData!.ID, form.IsAwakened, form.Affinity) != null;

    private void ShowForm(InfoScreenCallBackHelper form)
    {
        // A form that does not exist leaves the page as it is. Only another id means another
        // figure; a change of rarity or stars keeps the loaded model.
        if (_updater.UpdateMercenary(_config.MercenaryData!.ID, form) is { } hero)
            ShowHero(hero, isOtherFigure: hero.GID != _config.MercenaryData.ID);
    }
}
