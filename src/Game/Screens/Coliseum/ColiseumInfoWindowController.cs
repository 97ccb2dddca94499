using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;
using static Brask.Sarvik.UI.SarvikTabController;

namespace Brask.Sarvik.UI;

/// <summary>One coliseum season: its overview, ranking and rewards, and the heroes with the fights that they have left.</summary>
public sealed class ColiseumInfoWindowController : RestingPartyWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public Coliseum? Coliseum;
        public TabName DefaultTab;

        /// <summary>The player has joined the season.</summary>
        public bool IsOpen;
    }

    private const string COLISEUM_TABS_NAME_FORMAT = Const.COLISEUM_TABS_DIR + "7.2_Coliseum{0}List";

    /// <summary>Called when this window is in front again. The pages add themselves while they are shown.</summary>
    public Action? OnReturnCallback;

    [Stored] private SarvikTabController ColiseumTabs = null!;
    [Stored] private WidgetType TitleType = WidgetType.Title;

    private Config config = new();

    public WindowConfig WinConfig => config;

    protected override RestingPartyManager Manager => Coliseums;

    /// <summary>Kept in the configuration, so that the window comes back on it after a battle.</summary>
    private TabName CurrentTab
    {
        get => config.DefaultTab;
        set => config.DefaultTab = value;
    }

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    /// <summary>A season that is gone leaves nothing to show.</summary>
    public void Configure(WindowConfig? config)
    {
        this.config = config as Config ?? new();
        if (this.config.Coliseum is not { } coliseum)
        {
            Close();
            return;
        }
        Coliseums.SetCurrentColiseum(coliseum.Id);
        UseOwnCards();
        ColiseumTabs.Init(OnTabChange, COLISEUM_TABS_NAME_FORMAT, CurrentTab);
    }

    public CharacterCardContextProvider GetContextProvider() => ServiceLocator.Require<CharacterCardContextProvider>();

    public Coliseum GetColiseumData() => config.Coliseum!;

    public bool IsColiseumOpen() => config.IsOpen;

    public void SetColiseumToOpen() => config.IsOpen = true;

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTopBar();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        OnReturnCallback?.Invoke();
    }

    // The player forms the party himself, and other opponents are bought in their own window.
    [Handler]
    public void ClickedAutoFill()
    {
    }

    [Handler]
    public void ClickedRerollOpponent()
    {
    }

    protected override void OpenMenu(UICharacterCardView card, string selectText, Action? onSelect) => ColiseumHeroMenu.Open(card, selectText, onSelect);

    private void OnTabChange(TabName tab)
    {
        CurrentTab = tab;
        ShowTopBar();
        ColiseumTabs.SetTab(tab, this, null);
    }

    private void ShowTopBar()
    {
        if (_topBar.Live() is not { } bar)
            return;
        bar.GetWidgetInstance<TopBarInfoButton>(WidgetType.InfoButton)?.Init(ColiseumWindowController.OpenColiseumInfo);
        bar.GetWidgetInstance<TopBarTabWidgetController>().SafeSetActive(CurrentTab == TabName.Reward);
        bar.GetWidgetInstance<Component>(WidgetType.SoftCurrency).SafeSetActive(CurrentTab == TabName.MainTab);
        bar.GetWidgetInstance<Component>(WidgetType.PremiumCurrency).SafeSetActive(CurrentTab is TabName.MainTab or TabName.CardCollection);
        // The page with the rewards writes a title for each of its lists.
        if (CurrentTab == TabName.Reward)
            return;
        bar.SetWidgetText(TitleType, LocalizeText(GetTitle(CurrentTab)));
    }
}
