/*
 * Lets the player answer a defeat in battle by reviving the party or giving up. A paid revive goes
 * from OnClickRevive through DoRevive to the server, and the battle hears of it through the
 * config's Revive callback only after success. The potion path opens a second window, which gets
 * the same callback and sends its own request. Giving up calls ForfeitRevive instead. IsBusy
 * guards the choices while an answer is pending or the window is closing.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

/// <summary>Offers to revive the fallen party, for currency or with a potion.</summary>
public sealed class CombatHudReviveController : WindowController
{
    /// <summary>
    /// A ReviveLimit of this value means that revives are not counted.
    /// </summary>
    private const int Unlimited = -1;
    private const float TooltipHeight = 163;

    [Stored] private Label? _ReviveLimitText = null;
    [Stored] private SceneObject? _ReviveWarningContainer = null;
    [Stored] private ButtonBaseController? _UsePotionButton = null;
    [Stored] private ButtonBaseController _ReviveButton = null!;

    private Config _config = null!;

    /// <summary>Nothing else may be chosen while the server has not answered; the back key would pass the loading view.</summary>
    private bool isWaiting;

    private bool IsBusy => isWaiting || IsClosing;
    /// <summary>
    /// With a limit of 3 and 1 revive used, 2 are left. An unlimited level yields int.MaxValue, so
    /// that the tests against 0 and 1 need no special case.
    /// </summary>
    private int RevivesLeft => _config.LevelData.ReviveLimit == Unlimited ? int.MaxValue : _config.LevelData.ReviveLimit - _config.ReviveCounter;

    public void Init(Config config)
    {
        _config = config;
        _ReviveWarningContainer.SafeSetActive(config.LevelData.ReviveLimit != Unlimited);
        _ReviveLimitText?.Text = LocalizeText("ID_HUD_REVIVES_LEFT", RevivesLeft);
        _ReviveButton.SetText(LocalizeText("ID_REVIVE_BUTTON_TEXT", GameCurrency.BuildCostString(config.LevelData.ReviveCost, 1)));
        UpdateReviveButton();
        CheckInventoryForPotions();
    }

    /// <summary>Potions are offered only where paid revives are unlimited or used up.</summary>
    public void CheckInventoryForPotions()
    {
        // The limit covers paid revives here: when it is used up, the revive button is disabled
        // and the potion button takes its place.
        _UsePotionButton.SafeSetActive(_config.LevelData.ReviveLimit == Unlimited || RevivesLeft < 1);
        // One potion in stock is enough. GetPotions leaves out hidden items, so those don't enable
        // the button.
        bool hasPotion = CombatHudRevivePotionWindowController.GetPotions(Gamedata).Any(potion => potion.Quantity > 0);
        _UsePotionButton?.SetState(hasPotion ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    [Handler]
    public void OnClickRevive()
    {
        if (IsBusy)
            return;
        // If the player can't cover the cost, the offer for gems opens and no revive is sent.
        // Without an upsell manager the request goes out directly.
        if (ServiceLocator.Get<UpsellWindowManager>() is { } upsell && upsell.ShouldOpenUpsellWindow(_config.LevelData.ReviveCost, 1))
            upsell.OpenUpsellWindow(UpsellType.Gem, upsell.GetUpsellWindowHelper().AmountNeeded, false);
        else
            DoRevive(ReviveRequest.PaidPotionId);
    }

    /// <summary>
    /// Does not test IsBusy itself, so callers must do that first, as OnClickRevive does.
    /// </summary>
    public void DoRevive(string potionId)
    {
        // Set before the call, and cleared only on an error so that the player can choose again.
        // After a success the window closes, and IsClosing takes over as the guard.
        isWaiting = true;
        CallServer(
            done => ReviveRequest.Send(_config.CombatConfig.CombatModeType, _config.CombatConfig.BattleId, potionId, done),
            onSuccess: () =>
            {
                // The battle gets the id as it was passed in, including PaidPotionId, which
                // ReviveRequest replaces with an empty id for the server alone.
                _config.Revive(potionId);
                Close();
            },
            onError: _ => isWaiting = false);
    }

    [Handler]
    public void OnClickUsePotion()
    {
        if (IsBusy)
            return;
        // The potion window receives the Revive callback itself, so a potion revive does not pass
        // through DoRevive.
        WindowsManager.Open<CombatHudRevivePotionWindowController>(Const.REVIVE_POTION_WINDOW_PREFAB, UILayer.POPUP)?.Init(
            new CombatHudRevivePotionWindowController.Config
            {
                BattleId = _config.CombatConfig.BattleId,
                CombatType = _config.CombatConfig.CombatModeType,
                Revive = _config.Revive,
            });
    }

    [Handler]
    public void OnClickGiveUp()
    {
        if (IsBusy)
            return;
        _config.ForfeitRevive();
        Close();
    }

    /// <summary>Asks first: whoever presses the key may have meant to pause a fight that was still going on.</summary>
    [Handler]
    public void OnBackButtonClicked()
    {
        // Confirming runs OnClickGiveUp, which tests IsBusy again because the state may have
        // changed while the question was open.
        if (!IsBusy)
            WindowsManager.Open<ForfeitScreen>(Const.FORFEIT_SCREEN, UILayer.POPUP)?.Init(new() { OnQuit = OnClickGiveUp });
    }

    /// <summary>Offers gems beside the revive button, on the side that has room.</summary>
    [Handler]
    public void OpenStoreTooltip()
    {
        // The four corners start at the lower left, with the upper right at index 2.
        Span<Vector3> corners = stackalloc Vector3[4];
        _ReviveButton.Rect.WorldCorners(corners);
        var (lowerLeft, upperRight) = (corners[0], corners[2]);
        float offset = TooltipHeight / 2 * Transform.WorldScale.Y;
        bool isLow = WindowsManager.WorldToUIScreen(_ReviveButton.Transform.WorldPosition).Y < Screen.Height / 2;
        // Horizontally the tooltip lies half a button's width left of the button's left edge: with
        // edges at 100 and 300 that is 0. Vertically it goes above a button in the lower half of
        // the screen and below one in the upper half, half its scaled height from the edge.
        var position = new Vector3(lowerLeft.X - (upperRight.X - lowerLeft.X) / 2, isLow ? upperRight.Y + offset : lowerLeft.Y - offset, lowerLeft.Z);
        var products = new PurchaseProductTooltipController.Config
        {
            CellPath = Const.STORE_CURRENCY_CELL_PREFAB,
            ProductIds = Gamedata.Constants.GetStringListConstant(Const.UPSELL_GEM_PRODUCTID_LIST) ?? [],
        };
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(new() { ObjPrefab = Const.PURCHASE_PRODUCT_TOOLTIP_PREFAB, ObjConfig = products }, position);
    }

    /// <summary>
    /// Coming back from another window sets the button's state again from the revives left.
    /// </summary>
    public override void OnReturn() => UpdateReviveButton();

    private void UpdateReviveButton() => _ReviveButton.SetState(RevivesLeft > 0 ? ButtonState.ACTIVE : ButtonState.DISABLED);

    public sealed class Config
    {
        public required CombatModeConfig CombatConfig { get; init; }
        public required ChapterLevelData LevelData { get; init; }

        /// <summary>The revives already used in this battle.</summary>
        public required int ReviveCounter { get; init; }
        public required Action ForfeitRevive { get; init; }

        /// <summary>Takes the potion's id.</summary>
        public required Action<string> Revive { get; init; }
    }
}
