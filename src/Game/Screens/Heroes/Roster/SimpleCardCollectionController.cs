/*
 * Lists the player's heroes as cards in a scroll view, filtered and sorted by a filter config that
 * the host screen may supply. Init hooks up the host's filter button and calls ShowHeroes, which
 * rebuilds the card configs; the scroll view then asks for them by index through the delegate
 * methods. Choosing another filter or sorting leads back to ShowHeroes. Which heroes are eligible
 * and what a tap does come from the shared card context, so that has to be set up before Init.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>All of the player's heroes, as a part of another screen.</summary>
public sealed class SimpleCardCollectionController : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        /// <summary>Opens the filter screen.</summary>
        public ButtonBaseController? SortButton;

        /// <summary>Where the list stands; 1 is its top.</summary>
        public float NormalizedPosition = 1;

        /// <summary>Without it, everybody is listed, sorted as the player chose last.</summary>
        public MercenaryFilterScreenController.FilterConfig? FilterConfig;
    }

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject? _NoCardMessage = null;
    /// <summary>
    /// Shown when there are heroes to list but the filter lets none of them through.
    /// </summary>
    [Stored] private Label _FilteredOut = null!;

    /// <summary>
    /// Starts as an empty config, so that Init and OnDestroy can unhook the button without a null
    /// check on the config.
    /// </summary>
    private Config _config = new();
    private List<UICharacterCardView.Config> _characterViewConfig = [];

    private static CharacterCardContextProvider Context => ServiceLocator.Require<CharacterCardContextProvider>();

    public void Init(Config config)
    {
        // The old button must be released before the config is replaced; otherwise repeated calls
        // would leave handlers behind or open the filter twice.
        _config.SortButton.Live()?.onClick.Remove(OpenFilter);
        _config = config;
        // The default filter is written into the caller's own config object, so the caller sees it
        // too.
        config.FilterConfig ??= HeroListFilter.Create();
        config.SortButton.Live()?.onClick.Add(OpenFilter);
        ShowHeroes();
    }

    public float GetScrollViewVerticalNormalizedPosition() => _ScrollView.GetPosition();

    public void SetNoCardActive(bool isShown) => _NoCardMessage.SafeSetActive(isShown);

    [Handler]
    public void OnGachaButtonClicked() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Gacha);

    [Handler]
    public void OnSortButtonClicked() => HeroListFilter.OpenSorting(_config.FilterConfig!, ShowHeroes);

    public int CellCount() => _characterViewConfig.Count;

    public string GetCellPath(int index) => Context.GetCharacterCardNameTemplate();

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<UICharacterCardBaseView>()?.Init(_characterViewConfig[index]);

    protected override void OnDestroy() => _config.SortButton.Live()?.onClick.Remove(OpenFilter);

    /// <summary>
    /// A newly chosen filter puts the list back to its top, as the old position belongs to other
    /// contents. Changing the sorting keeps the stored position.
    /// </summary>
    private void OpenFilter() => HeroListFilter.Open(_config.FilterConfig!, chosen =>
    {
        (_config.FilterConfig, _config.NormalizedPosition) = (chosen, 1);
        ShowHeroes();
    });

    private void ShowHeroes()
    {
        // With a status provider, idols and heroes without game data are left out; without one,
        // everybody stays.
        var (status, handler) = (Context.MercenaryStatusProvider, Context.CharacterCollectionSelection);
        var listed = (ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? [])
            .FindAll(hero => status == null || hero.GetGameData() is { IsIdol: false });
        _characterViewConfig = HeroListFilter.Apply(_config.FilterConfig!, listed).ConvertAll(hero => new UICharacterCardView.Config
        {
            UserMercenary = hero,
            MercenaryStatusProvider = status,
            OnClick = handler == null ? null : card =>
            {
                handler.OnCharacterCollectionSelectionClick(null, card);
                return true;
            },
        });
        // Ten heroes and a filter that matches none show the filter message only; no heroes at all
        // show the empty message only.
        SetNoCardActive(listed.Count == 0);
        _FilteredOut.Object.Active = listed.Count > 0 && _characterViewConfig.Count == 0;
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        _ScrollView.SetPosition(_config.NormalizedPosition);
    }
}
