/*
 * Shows a hero's stars in one of two forms. ShowEvolution looks up the evolution level and hands
 * it to SetEvolution, which picks the form, hides the other and fills the chosen one. Init calls
 * it whenever there is game data for the hero.
 */
using Brask.Client.Gamedata;
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

// The stars, as a text on small cards or as a row of widgets.
public sealed partial class CharacterCardInfoWidget
{
    [Stored] private Label? _EvolutionText = null;
    [Stored] private EvoWidgetController? _EvolutionWidget = null;

    public void SetEvolution(int stars, int minEvo, string evoWidgetPrefab, bool showMaxEvoSlots, bool isAwake, bool showEvo, ItemRarity rarity)
    {
        // A text has no room for empty slots, so it is used only when they aren't wanted and the
        // card has the label. Otherwise the widget is used.
        bool useText = !showMaxEvoSlots && _EvolutionText != null;
        ShowEvolutionWidgetActive(showEvo && !useText);
        ShowEvolutionTextActive(showEvo && useText);
        // Both forms are hidden by now, so there is nothing to fill.
        if (!showEvo)
            return;

        if (useText)
            _EvolutionText.SafeSetText(EvolutionStars.GetText(rarity, stars));
        else
            _EvolutionWidget?.Init(new()
            {
                Evo = stars,
                MinEvo = minEvo,
                MaxEvo = Gamedata.Evolution.GetMaxEvo(),
                EvoPrefab = evoWidgetPrefab,
                ShowMaxEvoSlots = showMaxEvoSlots,
                IsAwake = isAwake,
                Rarity = rarity,
            });
    }

    public void ShowEvolutionWidgetActive(bool isShown) => _EvolutionWidget.SafeSetActive(isShown);

    public void ShowEvolutionTextActive(bool isShown) => _EvolutionText.SafeSetActive(isShown);

    private void ShowEvolution(Config config, MercenaryData data, ItemRarity rarity)
    {
        // The hero's own evolution counts first, then the base one of its kind. If neither is
        // found, the stars stay as they are.
        if ((Gamedata.Evolution.FindByPK(config.UserMercenary?.EvoId) ?? Gamedata.Evolution.FindByPK(data.BaseEvoId)) is { } evolution)
            SetEvolution(
                evolution.Level, data.MinEvo, config.EvoWidgetPrefab, config.ShowMaxEvoSlots, data.IsAwakened, config.ShowEvo && !data.NoEvo, rarity);
    }
}
