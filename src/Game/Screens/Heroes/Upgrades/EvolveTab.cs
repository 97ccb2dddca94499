/*
 * Looks up the hero's present evolution and the one after it in Init, and shows the material slots
 * and the button only if there is a next one. The heroes picked as material are in
 * _userSelectedMercenaries, which the checks and the request all read. A click passes the level
 * and material checks, then the coin offer, then HeroConsumption.WarnOfLoss, and only the callback
 * of that last step sends the request through Upgrade. Upgrade then plays the celebration and
 * opens the summary.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Gives the hero its next star and uses up other heroes for it.</summary>
public sealed partial class EvolveTab : UpgradeTab
{
    private static readonly Celebration heroCelebration = new(
        "hub_evolve", "ec_ui_chr_evolve", GameEventsConstants.ON_FX_CHARACTER_EVOLVE, Const.CHARACTER_EVOLVE_SUMMARY_SCREEN_PREFAB);

    private static readonly Celebration idolCelebration = heroCelebration with { Summary = Const.CHARACTER_IDOL_EVOLVE_SUMMARY_SCREEN_PREFAB };

    [Stored] private CharacterInfoWidget _CharacterInfo = null!;
    [Stored] private Label? _LevelRequirementText = null;
    [Stored] private Label _EvolveButtonText = null!;
    [Stored] private SceneObject? _CompletedContainer = null;
    [Stored] private SceneObject _ButtonGroup = null!;
    [Stored] private ButtonBaseController? _ClearButton = null;

    private EvolutionData? _evoData;

    /// <summary>Null when the hero has all its stars.</summary>
    private EvolutionData? _nextEvoData;

    /// <summary>
    /// Counts the first required item alone. Without a next evolution, or with an empty list, the
    /// price is 0.
    /// </summary>
    private int Price => _nextEvoData is { RequiredItems: [var price, ..] } ? price.GetValue() : 0;

    /// <summary>
    /// With no next evolution the comparison is against null and therefore false, so the page never
    /// counts as ready at the last star.
    /// </summary>
    private bool HasAllMaterials => _userSelectedMercenaries.Count >= _nextEvoData?.RequiredMercenaryNumber && MercenaryEvolutionLevelCheck();

    /// <summary>
    /// Idols pass whatever their level. For others a missing hero or evolution makes the comparison
    /// false, not an error.
    /// </summary>
    private bool HasLevel => IsIdol || _userMercenary?.Level >= _evoData?.MaxLevel;

    public override void Init(Config config)
    {
        base.Init(config);
        _evoData = Gamedata.Evolution.FindByPK(_userMercenary?.EvoId ?? "");
        _nextEvoData = string.IsNullOrEmpty(_evoData?.NextId) ? null : Gamedata.Evolution.FindByPK(_evoData.NextId);
        // The dictionary is taken over itself, not copied, so whoever passed it shares this
        // selection. A config of another type, or none, starts an empty one.
        _userSelectedMercenaries = config.TabConfig as Dictionary<int, UserMercenary> ?? [];
        Cards.SetSingleCharacterSelectionHandler(this);
        _CharacterInfo.Init(new() { UserMercenary = _userMercenary });
        _CompletedContainer.SafeSetActive(_nextEvoData == null);
        _EvolutionLayoutContainer.Active = _ButtonGroup.Active = _nextEvoData != null;
        _LevelRequirementText.SafeSetActive(_nextEvoData != null);
        if (_nextEvoData != null)
        {
            _LevelRequirementText.SafeSetText(DescribeRequirement(_nextEvoData));
            _EvolveButtonText.Text = LocalizeText("ID_EVOLVE_BUTTON", GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, Price));
            SetActiveLayout();
        }

        FtueManager.CheckAndStartSequence("fte_evolve", isPrefix: true);
    }

    [Handler]
    public void ClickedEvolveMercenary()
    {
        if (_userMercenary is not { } hero || _nextEvoData == null)
            return;
        // The level is named first: a hero below it is told so even if the materials are missing
        // too.
        if (!HasLevel || !HasAllMaterials)
        {
            GlobalCalloutsController.ShowInMiddle(HasLevel ? LocalizeText("ID_UPGRADE_NOBODY_CHOSEN") : DescribeRequirement(_nextEvoData));
            return;
        }
        if (UpsellWindowManager.OfferMissingCoins(Price))
            return;

        // The ids are gathered inside the callback, so they are those selected when the player
        // agrees. WarnOfLoss calls it at once if none of the materials would be missed.
        HeroConsumption.WarnOfLoss(hero, _userSelectedMercenaries.Values, () =>
        {
            _parent?.SetSkillLevelUpWidget(0, "", canLevelUp: false);
            _parent?.SetPerfectEvoWidget(possiblePerfect: false, "");
            List<string> consumed = [.. _userSelectedMercenaries.Values.Select(material => material.ID)];
            Upgrade(IsIdol ? idolCelebration : heroCelebration, done => ServiceLocator.Require<MercenaryManager>().EvolveMercenary(hero.ID, consumed, done));
        });
    }

    /// <summary>
    /// Names one obstacle, in the order level, stars, number. For a hero at its level, a required
    /// evolution of 3 gives the text about stars, while 1 falls through to the number of heroes.
    /// </summary>
    private string DescribeRequirement(EvolutionData next) =>
        !HasLevel ? LocalizeText("ID_EVOLVE_NEEDS_LEVEL", _evoData?.MaxLevel)
        : next.RequiredMercenaryEvolution > 1 ? LocalizeText("ID_EVOLVE_NEEDS_STARS", next.RequiredMercenaryEvolution)
        : LocalizeText("ID_EVOLVE_NEEDS_HEROES", next.RequiredMercenaryNumber);
}
