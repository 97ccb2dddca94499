/*
 * Shows the player's heroes as cards and hands a tapped one to the opener. Init keeps the opener's
 * config, then ShowHeroes puts the heroes through the opener's test and the player's filter and
 * makes one card config for each. The scroll view reads these through CellCount, GetCellPath and
 * SetCell. Sorting runs ShowHeroes again, so the list is built anew from MercenaryManager.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lists the player's heroes that the opener accepts, and reports each one that is tapped. The opener closes it.</summary>
public sealed class MercenarySelectionScreen : SarvikWindowController, IScrollViewDelegate
{
    public sealed class Config
    {
        public Action<UserMercenary>? OnMercenarySelected;
        public Func<UserMercenary, bool>? ShouldShowMercenaryFunction;
    }

    [Stored] private ScrollView _ScrollView = null!;

    private readonly MercenaryFilterScreenController.FilterConfig _filterConfig = HeroListFilter.Create();
    private List<UICharacterCardView.Config> _characterViewConfig = [];
    private Config _config = new();

    public void Init(Config config)
    {
        _config = config;
        ShowHeroes();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        UseTopBarButton(OverlayWidgetConfig.WidgetType.SortButton, OnSortButtonClicked);
    }

    public void OnSortButtonClicked() => HeroListFilter.OpenSorting(_filterConfig, ShowHeroes, remember: false);

    public int CellCount() => _characterViewConfig.Count;

    public string GetCellPath(int index) => Const.CHARACTER_CARD_NAME_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<UICharacterCardBaseView>()?.Init(_characterViewConfig[index]);

    private void ShowHeroes()
    {
        // Without a test the call gives null, which differs from false, so the hero is kept. A
        // missing hero list counts as empty.
        var listed = (ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? [])
            .FindAll(hero => _config.ShouldShowMercenaryFunction?.Invoke(hero) != false);
        _characterViewConfig = HeroListFilter.Apply(_filterConfig, listed)
            .ConvertAll(hero => new UICharacterCardView.Config { UserMercenary = hero, OnClick = CardClicked });
        // The configs are replaced before the view is marked dirty, because its cells are read
        // from them by index.
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    private bool CardClicked(UICharacterCardView card)
    {
        if (card.UserMercenary is { } hero)
            _config.OnMercenarySelected?.Invoke(hero);
        return true;
    }
}
