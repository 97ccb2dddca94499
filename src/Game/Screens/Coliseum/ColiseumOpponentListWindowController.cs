/*
 * Shows the player's party against the opponents found for it and lets him buy others. Init loads
 * the season's stats, fills the party view and then the list, which needs the might from that
 * view. A reroll goes through the server, after which ShowOpponents reads the opponents again from
 * the progress held by ColiseumManager. Leaving by the back button asks for confirmation, while
 * the end of the season's time does not.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The player's party and the opponents that the server has found for it. Others can be had for a price.</summary>
public sealed class ColiseumOpponentListWindowController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>
        /// Must be set before Init, which reads the season and its game data at once.
        /// </summary>
        public Coliseum? Coliseum;
        public bool IsCurrent;

        /// <summary>The player's figures swell once the window has moved in.</summary>
        public bool Transit;
    }

    [Stored] private UICharacterPartyView _CharacterPartyView = null!;
    [Stored] private ColiseumStatsWidget _ColiseumStatsWidget = null!;
    [Stored] private ColiseumOpponentListController _ColiseumOpponentList = null!;
    [Stored] private ButtonBaseController _RerollButton = null!;

    private Config _config = new();

    public WindowConfig WinConfig => _config;

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    private Coliseum Coliseum => _config.Coliseum!;

    private ColiseumData Data => Coliseum.GetGameData()!;

    /// <summary>
    /// Only a Config of this class will do; there is no empty fallback, as a window without a
    /// season has nothing to work with.
    /// </summary>
    public void Configure(WindowConfig? config) => Init((Config)config!);

    public void Init(Config config)
    {
        _config = config;
        // The base method is passed on purpose: when time runs out the window goes back at once,
        // whereas this class's own OnBackButton would ask first.
        _ColiseumStatsWidget.Load(Coliseum, base.OnBackButton, () =>
        {
            if (config.Transit)
                Run(AnimateAfterIntro());
        });
        _RerollButton.SetText(LocalizeText("ID_COLISEUM_INFO_OPPONENT_REFRESH_BUTTON").TrimEnd() + " " + GameCurrency.BuildCostString(Data.RerollCost, 1));
        _CharacterPartyView.Init(new UICharacterPartyView.Config
        {
            mercenaries = Coliseums.GetCurrentParty(includeEmpty: false),
            maxMercenaries = Data.MaxMercs,
            maxSlots = Data.MaxMercs,
            emptyCardPrefab = "AddMercenarySlot",
        });
        // Has to follow the party view's Init, since the player's might is read from that view.
        ShowOpponents();
    }

    [Handler]
    public void ClickedRerollOpponent()
    {
        // Time is checked before money, so that nothing is offered for sale when a battle is no
        // longer possible.
        if (!Coliseums.CanBattleInColiseum(Coliseum))
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_COLISEUM_IS_ABOUT_TO_END"));
        else if (!ServiceLocator.Require<UpsellWindowManager>().OfferMissing(Data.RerollCost))
            CallServer(done => Coliseums.RerollOpponents(Coliseum.Id, done), () =>
            {
                ShowOpponents();
                // The rest of a quick series was meant for the opponents that are gone.
                Pointer.TargetsChanged(_RerollButton.Object);
            });
    }

    /// <summary>The player leaves his opponents by the back button, which asks first.</summary>
    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _topBar.Live()?.KeepFromStore(OverlayWidgetConfig.WidgetType.SoftCurrency, OverlayWidgetConfig.WidgetType.PremiumCurrency);
    }

    public override void OnBackButton()
    {
        // Once the window is closing, a further press must not bring up the question again.
        if (!IsClosing)
            Alert.AskToLeave("ID_COLISEUM_CONFIRM_FORFEIT_TITLE", "ID_COLISEUM_CONFIRM_FORFEIT_TEXT", "ID_RETURN", "ID_POD_FORFEIT_ALERT_FORFEIT_BUTTON", base.OnBackButton);
    }

    /// <summary>
    /// Used for the first list and after each reroll. Without progress in the season the list is
    /// empty.
    /// </summary>
    private void ShowOpponents() => _ColiseumOpponentList.Init(new()
    {
        Coliseum = Coliseum,
        SelectedPartyIds = Coliseums.GetCurrentPartyIds(),
        Opponents = Coliseums.UserColiseum.GetUserColiseumProgress(Coliseum.Id)?.Opponents ?? [],
        PlayerMight = _CharacterPartyView.GetPartyMight(),
    });

    /// <summary>
    /// Looks once per frame whether the window's intro is over, so the figures don't start to move
    /// while it is still running.
    /// </summary>
    private IEnumerator<Wait> AnimateAfterIntro()
    {
        while (!IsIntroComplete)
            yield return Wait.Frame;
        _ColiseumStatsWidget.Animate();
    }
}
