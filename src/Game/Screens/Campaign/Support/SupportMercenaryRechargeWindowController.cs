/*
 * Shows a borrowed hero's card with the price for ending its rest, and has the server end it when
 * the player pays. Init works out the price and fills the window; the button's handler checks the
 * premium currency, calls the server and, on success, tells the opener through OnRecharge and
 * closes.
 */
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Offers to end the rest of a borrowed hero at once.</summary>
public sealed class SupportMercenaryRechargeWindowController : SarvikWindowController
{
    public sealed class Config
    {
        public string OwnersUserName = "";
        public string SupportId = "";

        /// <summary>When the rest ends, as a Unix timestamp.</summary>
        public double Seconds;
        public UICharacterCardView.Config MercenaryConfig = new();
        public Action<UICharacterCardView>? OnRecharge;
    }

    [Stored] private Label? _RechargeText = null;
    [Stored] private ButtonBaseController _RechargeButton = null!;
    [Stored] private SceneObject _MercenaryCardContainer = null!;

    private Config _config = new();
    private UICharacterCardView? _card;
    /// <summary>
    /// Worked out once in Init, so the text, the button and the check on pressing use the same
    /// number, even if the window stays open for a while.
    /// </summary>
    private int cost;

    public void Init(Config config)
    {
        _config = config;
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        cost = new CooldownInfo { ExpiresAt = config.Seconds }.GetPrice(Gamedata.Constants, now);
        _card = UIPrefabsManager.Load<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB);
        // Without a card the window still works, but OnRecharge is not called later.
        if (_card != null)
        {
            UIUtility.ExpandToParent(_MercenaryCardContainer.Transform, _card.Rect);
            _card.Init(config.MercenaryConfig);
        }
        // The owner's name is the player's own words, so it must not be translated or read as markup.
        _RechargeText?.Text = LocalizeText(
            "ID_RECHARGE_MERCENARY_DESCRIPTION_TEXT",
            RichText.Quote(config.OwnersUserName),
            LocalizeText(config.MercenaryConfig.MercenaryData?.LocalizationName ?? ""),
            cost);
        _RechargeButton.SetText(GameCurrency.FormatWithIcon(GameCurrency.Type.Premium, cost));
    }

    [Handler]
    public void OnRechargeButtonClicked()
    {
        if (ServiceLocator.Require<UpsellWindowManager>().OfferMissing(GameCurrency.Type.Premium, cost))
            return;
        // Blocks a second press while the server is asked. Only a failure enables the button
        // again, as success closes the window.
        _RechargeButton.Interactable = false;
        CallServer(
            done => ServiceLocator.Require<MercenaryManager>().ClearSupportCooldown(_config.SupportId, done),
            () =>
            {
                if (_card != null)
                    _config.OnRecharge?.Invoke(_card);
                // Closing comes last, because the callback is handed the card that lies in this
                // window.
                Close();
            },
            _ => _RechargeButton.Interactable = true,
            LoadingViewType.UI);
    }
}
