/*
 * Builds the list of candidates for the selection window and feeds it to the scroll view.
 * ShowCandidates is the way in: it turns the user's heroes into card configs and then has the
 * scroll view read them through CellCount, GetCellPath and SetCell. IsListed decides who appears
 * and IsDisabled who can be tapped to choose; a disabled card gets ExplainDisabled as its click
 * handler, which lists the reasons. All of it reads _config, so that must be set before the list
 * is built.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// Who can be picked, and why others can't.
public sealed partial class SingleCharacterSelectionController : IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private Label _FilteredOut = null!;
    [Stored] private SceneObject _NoCardMessage = null!;
    [Stored] private Label _NoCardMessageText = null!;
    [Stored] private ButtonBaseController? _NoCardMessageButton = null;

    private List<UICharacterCardView.Config> _characterViewConfig = [];
    private MercenaryFilterScreenController.FilterConfig _filterConfig = HeroListFilter.Create();

    private static PartyManager Parties => ServiceLocator.Require<PartyManager>();

    private static ICastleManager Castle => ServiceLocator.Require<ICastleManager>();

    public int CellCount() => _characterViewConfig.Count;

    public string GetCellPath(int index) => CardTemplate;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<UICharacterCardBaseView>()?.Init(_characterViewConfig[index]);

    /// <summary>
    /// ShowCandidates runs as the callback and scrolls to the position stored in _config, which
    /// only a new filter sends back to the top.
    /// </summary>
    [Handler]
    public void OnSortButtonClicked() => HeroListFilter.OpenSorting(_filterConfig, ShowCandidates);

    [Handler]
    public void OnNoCardButton()
    {
        if (_config.NoCardButtonAction is { } action)
            action();
        else
            SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Gacha);
    }

    private void OpenFilter() => HeroListFilter.Open(_filterConfig, chosen =>
    {
        _filterConfig = chosen;
        // A new filter can change the length of the list, so the old position means nothing and it
        // starts at the top again.
        _config.NormalizedPosition = 1;
        ShowCandidates();
    });

    private void ShowCandidates()
    {
        BuildCardSelection();
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        _ScrollView.SetPosition(_config.NormalizedPosition);
    }

    /// <summary>
    /// Narrows in two passes, first by the window's config and then by the player's filter, so that
    /// the two kinds of empty list can be told apart. The closing OrderBy is stable and puts false
    /// before true: the cards it moves go to the end, and both groups keep the order the filter
    /// gave them.
    /// </summary>
    private void BuildCardSelection()
    {
        var listed = (Heroes.UserMercenaries.Mercenaries ?? []).FindAll(IsListed);
        _NoCardMessage.Active = listed.Count == 0;
        _NoCardMessageText.Text = LocalizeText(_config.NoCardText);
        _NoCardMessageButton?.SetText(LocalizeText(_config.NoCardButtonText));

        _characterViewConfig = HeroListFilter.Apply(_filterConfig, listed).ConvertAll(hero =>
        {
            bool isDisabled = IsDisabled(hero);
            return new UICharacterCardView.Config
            {
                UserMercenary = hero,
                MercenaryStatusProvider = StatusProvider,
                IsDisabled = isDisabled,
                DisabledText = IsKeptByParty(hero) ? LocalizeText("ID_CARD_IN_PARTY") : "",
                OnClick = isDisabled ? ExplainDisabled : Choose,
            };
        });
        // Shown only if the filter is to blame: with 12 heroes listed and none left after
        // filtering this appears, with none listed _NoCardMessage does.
        _FilteredOut.Object.Active = listed.Count > 0 && _characterViewConfig.Count == 0;
        // The weakest may come first, but who is too weak and what never fights come last.
        _characterViewConfig = [.. _characterViewConfig.OrderBy(card => card.IsDisabled && (_config.NeedConsumeWarnings || IsIdol(card.UserMercenary!)))];
    }

    /// <summary>
    /// An empty Equipped excludes nobody. Idols drop out wherever there is a status provider; when
    /// the hero is to be consumed StatusProvider is null, so they stay in.
    /// </summary>
    private bool IsListed(UserMercenary hero) =>
        hero.ID != _config.Equipped?.ID
        && !_config.MercenaryToFilterOut.Contains(hero)
        && !(StatusProvider != null && IsIdol(hero))
        && HeroListFilter.IsAllowed(hero, _config.AllowedEvos, _config.AllowedAffinities, _config.AllowedClasses, _config.AllowedRaces);

    /// <summary>
    /// The evolution test is strict: with DisabledByEvoLevel 3 a hero at 3 can be chosen and one at
    /// 2 can't. A new condition here needs its text in GetReasons, or the tooltip opens without an
    /// explanation.
    /// </summary>
    private bool IsDisabled(UserMercenary hero) =>
        IsKeptByParty(hero)
        || _config.MercenaryToDisable.Contains(hero)
        || hero.GetEvoLevel() < _config.DisabledByEvoLevel
        || (_config.LockPlayerLocked && hero.Locked)
        || IsUselessIdol(hero);

    /// <summary>
    /// Does nothing unless LockMainParty is set. A hero to be consumed is checked with
    /// IsMercenaryNeeded, any other one just against the current party.
    /// </summary>
    private bool IsKeptByParty(UserMercenary hero) => _config.LockMainParty
        && (_config.NeedConsumeWarnings ? Parties.IsMercenaryNeeded(hero.ID) : Parties.IsMercenaryInCurrentParty(hero.ID));

    /// <summary>
    /// A hero without game data counts as no idol, which is why IsUselessIdol may read the data
    /// without a null check after this.
    /// </summary>
    private static bool IsIdol(UserMercenary hero) => hero.GetGameData() is { IsIdol: true };

    /// <summary>An idol is a material for evolutions, unless it is one for enhancements.</summary>
    private bool IsUselessIdol(UserMercenary hero) => IsIdol(hero) && (_config.DisabledByEvoLevel == 0 || hero.GetGameData()!.SacrificeXp != 0);

    private bool ExplainDisabled(UICharacterCardView card)
    {
        if (card.UserMercenary is { } hero)
            RewardItemTooltipWidget.Open(card.Transform.WorldPosition, LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_HEADER"), string.Join("\n", GetReasons(hero)));
        return true;
    }

    /// <summary>
    /// Several reasons can hold at once, and each becomes a line of the tooltip. The castle reason
    /// has no counterpart in IsDisabled, so it shows only on a card that is disabled for something
    /// else.
    /// </summary>
    private IEnumerable<string> GetReasons(UserMercenary hero)
    {
        if (_config.MercenaryToDisable.Contains(hero))
            yield return _config.DisabledMercenaryToolTipText ?? LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_TAKEN");
        if (IsUselessIdol(hero))
            yield return LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_IDOL");
        if (hero.GetEvoLevel() < _config.DisabledByEvoLevel)
            yield return LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_EVO_LOCK");
        if (IsKeptByParty(hero))
            yield return LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_PARTY_LOCK");
        if (_config.LockCastleParty && Castle.IsMercenaryInCastleParty(hero.ID))
            yield return LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_SIEGE_LOCK");
        if (_config.LockPlayerLocked && hero.Locked)
            yield return LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_USER_LOCK");
    }

    /// <summary>A hero's energy has been refilled.</summary>
    private void RefreshCard(string heroId)
    {
        // The index is -1 for a hero whom the filter has hidden. The card is drawn again only if
        // the scroll view has a cell for the index.
        int index = _characterViewConfig.FindIndex(card => card.UserMercenary?.ID == heroId);
        if (_ScrollView.GetCellByIndex(index) is { } cell)
            SetCell(index, cell);
    }
}
